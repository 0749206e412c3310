import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { type Faced, faceOf } from '@/ui/faceOf';
import { Row } from '@/ui/Row';
import { RowSkeleton } from '@/ui/RowSkeleton';
import { textStyles } from '@/ui/textStyles';
import { Spoken } from '../Spoken';

interface MemberRowProps {
  member: Faced & { name?: string };
  /** Replaces the member's picture. */
  face?: ReactNode;
  /** Shows a dot on the picture. */
  isOnline?: boolean;
  detail?: string;
  /** A separate button at the end of the row. */
  action?: ReactNode;
  onPress?: () => void;
}

const HEIGHT = 64;
export const FACE = 40;

/** One member in a list. */
export const MemberRow = ({
  member,
  face = <Avatar size={FACE} source={faceOf(member, 'stranger')} />,
  isOnline,
  detail,
  action,
  onPress,
}: MemberRowProps) => (
  <View style={styles.row}>
    <Row onPress={onPress} style={styles.member}>
      {face}
      <View style={styles.texts}>
        <Text numberOfLines={1} style={textStyles.strong}>
          {member.name}
        </Text>
        {isOnline && <Spoken>{Strings.online}</Spoken>}
        {Boolean(detail) && (
          <Text numberOfLines={1} style={textStyles.small}>
            {detail}
          </Text>
        )}
      </View>
    </Row>
    {action}
    <View style={styles.line} />
  </View>
);

/** The placeholder of such a row. */
export const MemberRowSkeleton = () => <RowSkeleton face={FACE} height={HEIGHT} />;

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: HEIGHT },
  member: { flex: 1, minHeight: HEIGHT },
  // At the start of the line in every language.
  texts: { flex: 1, alignItems: 'flex-start' },
  line: {
    position: 'absolute',
    start: space.l + FACE + space.m,
    end: 0,
    bottom: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: surface.line,
  },
});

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
  /** Stands in place of the member's picture as others on lists know it. */
  face?: ReactNode;
  /** Their face says so by a dot. */
  isOnline?: boolean;
  detail?: string;
  /** What can be done at once, beside what leads to the member. */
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

/** Keeps the place of such a row until it comes. */
export const MemberRowSkeleton = () => <RowSkeleton face={FACE} height={HEIGHT} />;

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: HEIGHT },
  member: { flex: 1, minHeight: HEIGHT },
  // Beside the edge where reading begins, whatever language it is in.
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

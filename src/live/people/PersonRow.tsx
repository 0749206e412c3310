import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';
import { type Levelled, LiveUserBadges } from './LiveUserBadges';

interface PersonRowProps {
  person: Levelled & { name?: string };
  face: ReactNode;
  /** Stands before the face: a place in a ranking. */
  lead?: ReactNode;
  detail?: ReactNode;
  /** Stands at the end: an amount. */
  trailing?: ReactNode;
  /** What can be done at once, beside what leads to the person. */
  action?: ReactNode;
  hidesCampaign?: boolean;
  isFeatured?: boolean;
  onPress?: () => void;
}

/** One person in a list of the room. */
export const PersonRow = ({
  person,
  face,
  lead,
  detail,
  trailing,
  action,
  hidesCampaign,
  isFeatured,
  onPress,
}: PersonRowProps) => (
  <View style={[styles.row, isFeatured && styles.featured]}>
    <Row onPress={onPress} style={styles.person}>
      {lead}
      {face}
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
            {person.name?.split(', ')[0]}
          </Text>
          <LiveUserBadges user={person} hidesCampaign={hidesCampaign} />
        </View>
        {detail && <Text style={textStyles.small}>{detail}</Text>}
      </View>
      {trailing}
    </Row>
    {action}
  </View>
);

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderRadius: radius.m },
  featured: { backgroundColor: surface.line },
  person: { flex: 1, paddingHorizontal: space.s },
  texts: { flex: 1 },
  // The name comes first: badges that find no room beside it go below.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.xs },
  name: { maxWidth: '100%' },
});

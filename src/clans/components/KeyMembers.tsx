/*
 * Draws a row with the number of members out of the limit, and below it a strip of faces picked by
 * keyMembers. The strip and the full list behind the row come from the same array. A tap on a face
 * opens that member's profile.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { figureText } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { type Clan, ClanRole } from '@/models/Clan';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { Group } from '@/ui/Group';
import { ListRow } from '@/ui/ListRow';
import { openProfile } from '@/ui/members/openProfile';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { countOf, keyMembers, membersOf } from '../state/clanRules';
import { LeaderChip } from './ActiveMemberRow';

/** The leader and a few others; the row above opens the full list. */
export function KeyMembers({ clan, navigator }: { clan: Clan; navigator: Navigator }) {
  // The list screen is handed this array and not the clan's id, so it starts from the members
  // known here at the tap.
  const members = membersOf(clan);
  // Each face passes its role to LeaderChip, so whom to mark is not decided here. Only the width
  // is: everybody but the president gets the style that shares the remaining room equally.
  return (
    <Group>
      <ListRow
        title={Strings.clanViewKeyMembers}
        value={`${countOf(clan)}/${figureText(clan.membersLimit)}`}
        onPress={() =>
          navigator.push({
            screen: 'views.ClanMembersListView',
            title: Strings.clanViewAllMembers,
            passProps: { members },
          })
        }
      />
      <View style={styles.members}>
        {keyMembers(members).map((member) => (
          <Tappable
            key={member.id}
            onPress={() => openProfile(member, navigator)}
            style={[styles.member, member.role !== ClanRole.President && styles.other]}
          >
            <Avatar size={52} source={faceOf(member, 'stranger')} />
            <Text numberOfLines={1} style={textStyles.caption}>
              {member.name}
            </Text>
            <LeaderChip role={member.role} />
          </Tappable>
        ))}
      </View>
    </Group>
  );
}

const { space } = getTheme();
/**
 * paddingTop takes precedence over padding, which keeps the faces close below the row.
 */
const styles = StyleSheet.create({
  members: { flexDirection: 'row', padding: space.m, paddingTop: 0 },
  member: { alignItems: 'center', gap: space.xs },
  // The leader's is wider, for the chip.
  other: { flex: 1 },
});

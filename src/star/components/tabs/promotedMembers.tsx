/*
 * Shows a dialog with a scrolling row for each given member and a button to skip. A press on a row
 * answers the dialog and opens that profile. When the profile is finished, the function calls
 * itself with the members who are left, so the dialog comes back until it is skipped or nobody
 * remains.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import { getTheme, hh } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { faceOf } from '@/ui/faceOf';
import { MemberRow } from '@/ui/members/MemberRow';
import { openProfile } from '@/ui/members/openProfile';

/** Recommends a few members. After a profile the others are shown again. */
export function showPromotedMembers(navigator: Navigator, members: readonly User[]): void {
  function open(member: User) {
    // Shrinks only by blocking: if one of three members is blocked meanwhile, two are shown next.
    let left = members;
    const blocks = EventBus.addListener('blockUserChanged', (id) => {
      left = left.filter((one) => !sameId(one.id, id));
    });
    openProfile(member, navigator, {
      viewFrom: 'star',
      onFinish() {
        // The listener lives as long as the profile. It goes before the dialog returns, since the
        // next opened profile adds its own.
        blocks.remove();
        if (left.length > 0) showPromotedMembers(navigator, left);
      },
    });
  }
  new DialogBuilder(navigator, {
    title: Strings.onlineTabView_recommend,
    messageLayout: ({ answer }) => (
      <ScrollView style={styles.members}>
        {members.map((member) => (
          <MemberRow
            key={member.id}
            member={member}
            face={<Avatar size={48} source={faceOf(member)} online={member.online} />}
            isOnline={member.online}
            detail={member.interests?.map(({ title }) => title).join(', ')}
            onPress={() => answer(() => open(member))}
          />
        ))}
      </ScrollView>
    ),
    singleAction: { text: Strings.skip, tone: 'quiet' },
  }).show();
}

const styles = StyleSheet.create({
  members: { flexGrow: 0, maxHeight: hh / 2, marginBottom: getTheme().space.l },
});

/*
 * Draws the buttons of a member's card. cardActions chooses them from who is looking, whose card
 * it is and where it was opened, and the component turns each action into a button in the given
 * order. Following and barring keep state of their own, so they are separate components; the
 * profile and the admin actions need just a press handler.
 */
import { StyleSheet, View } from 'react-native';
import { follow } from '@/core/follow';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { FollowBtn } from '@/core/tracking/ButtonNames';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { useFollowHost } from '../../host/useFollowHost';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';
import { openPerson } from '../openPerson';
import { adminTexts, forceCloseRadio, forceRemoveBackgroundImage } from '../state/adminTools';
import { cardActions } from '../state/cardActions';
import type { Person } from '../state/Person';
import { useBarring } from '../state/useBarring';
import type { usePerson } from '../usePerson';

interface CardActionsProps {
  person: Person;
  known: ReturnType<typeof usePerson>;
  fromViewers: boolean;
}

/** The buttons of a member's card. */
export function CardActions({ person, known, fromViewers }: CardActionsProps) {
  const room = useRoom();
  const me = useUser();
  const { id } = person;
  const { user, ofHost } = known;
  // The profile may still be loading. Until it brings a peepRoomHistoryId, isOnAir is false, and
  // for anybody but the host it stays false.
  const actions = cardActions({
    isOwn: equalMe(person),
    ofHost,
    fromViewers,
    isHost: room.isHost,
    isAdmin: Boolean(me?.isAdmin),
    isOnAir: ofHost && user?.peepRoomHistoryId !== undefined,
  });
  return (
    <View style={styles.row}>
      {actions.map((action) => {
        // The number of actions can change between renders, so hooks can't be called inside this
        // loop. Bar and Follow call theirs as components.
        if (action === 'bar') return <Bar key={action} id={id} isAdmin={user?.isAdmin} />;
        if (action === 'follow') return <Follow key={action} id={id} known={known} />;
        if (action === 'profile')
          return (
            <Button
              key={action}
              tone="quiet"
              text={Strings.angelRadioView_profile}
              onPress={() => openPerson(room, person)}
              style={styles.button}
            />
          );
        // Whatever reaches this point is taken for an admin action, and all but closeRoom remove
        // the background image. A new kind of action therefore needs its own branch above.
        const run = action === 'closeRoom' ? forceCloseRadio : forceRemoveBackgroundImage;
        return (
          <Button
            key={action}
            tone="danger"
            text={adminTexts[action]}
            onPress={() => void run(id)}
            style={styles.button}
          />
        );
      })}
    </View>
  );
}

function Follow({ id, known: { ofHost, isFollowed } }: Pick<CardActionsProps, 'known'> & Person) {
  const followHost = useFollowHost();
  const report = useButtonReport();
  const { isBusy, once } = useOneAtATime();
  // The press is reported here just for members other than the host, who is followed through
  // followHost instead.
  function followOther() {
    report(FollowBtn.Follow);
    return follow(id);
  }
  const start = () =>
    once(async () => {
      // Catching inside the callback shows the failure to the user and lets the promise given to
      // once settle normally, so no rejection is left unhandled.
      try {
        await (ofHost ? followHost() : followOther());
      } catch (error) {
        Alerts.failure(error);
      }
    });
  // isFollowed can also be undefined while the answer is unknown. As undefined is not false, the
  // button then shows the follow text but stays disabled, and it opens up when the answer is a
  // clear false.
  return (
    <Button
      text={isFollowed ? Strings.profileView_following : Strings.profileView_follow}
      // Prevents unfollowing by a second press.
      disabled={isFollowed !== false}
      busy={isBusy}
      onPress={start}
      style={styles.button}
    />
  );
}

function Bar({ id, isAdmin }: Person & { isAdmin?: boolean }) {
  const { isBarred, isForGood, isBusy, toggle } = useBarring(id, isAdmin);
  // Used only while the member is barred. A bar for good shows the admin text on a disabled
  // button; any other bar shows the unblock text, and a press on it calls toggle.
  const barred = isForGood ? Strings.commentBlockByAdmin : Strings.commentUnblockUser;
  return (
    <Button
      tone="danger"
      text={isBarred ? barred : Strings.commentBlock}
      // The service's staff can't be barred.
      disabled={isForGood || isAdmin}
      busy={isBusy}
      onPress={toggle}
      style={styles.button}
    />
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  button: { flexGrow: 1, flexBasis: 96, paddingHorizontal: space.s },
});

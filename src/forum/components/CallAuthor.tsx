/*
 * Decides what a post offers for reaching its author: nothing, a hello, or a call. The choice
 * rests on who the two people are, on a shared room asked for once the component is mounted, and
 * on whether a hello was sent from here. Sending one turns the hello button into the call button
 * without asking the service again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { CallPresenter } from '@/call/CallPresenter';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { toWhom } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { RoomCall } from '@/models/RoomCall';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { HelloButton } from '@/star/HelloButton';
import { HelloSent } from '@/star/HelloSent';
import { IconButton } from '@/ui/IconButton';

interface CallAuthorProps {
  author: User;
  navigator: Navigator;
  activeEvent: (name: string) => void;
}

/** The member's chat with somebody, if there is one. Until it is known nothing is offered. */
function useSharedRoom({ id }: User): RoomCall | undefined {
  // Stays undefined while the request runs, when it fails, and when no room is found, so callers
  // cannot tell these cases apart.
  const [room, setRoom] = useState<RoomCall>();
  useEffect(() => {
    if (id === undefined) return;
    ApiClient.sharedInstance()
      .fetchRoomByOther({ other_user_id: id })
      .then(
        (found) => setRoom(found ?? undefined),
        () => {},
      );
  }, [id]);
  return room;
}

/** Leads from a post to its author: hosts can be called at any time, others after a hello. */
export function CallAuthor({ author, navigator, activeEvent }: CallAuthorProps) {
  const room = useSharedRoom(author);
  const [hasGreeted, setGreeted] = useState(false);
  // One angel is enough, whether it is the member or the author. The call then does not depend on
  // the room.
  const isPaidCall = useUser()?.isAngel || author.isAngel;
  // This stands below the hooks, because they must run in the same order on every draw.
  if (equalMe(author) || !author.callable || !(isPaidCall || room)) return null;

  function call() {
    activeEvent('ForumCardCall');
    CallPresenter.sharedInstance().callStar(author, navigator);
  }
  // Without an angel there is a room at this point, and a like on the room or the author, or a
  // hello just sent, opens the call. If `liked` is false on both, the hello comes first; `onSent`
  // then sets `hasGreeted`, and this branch is taken on the next draw.
  if (isPaidCall || room?.liked || author.liked || hasGreeted)
    return (
      <>
        {hasGreeted && <HelloSent />}
        <IconButton
          icon="icon_call"
          color={linkBlue}
          label={toWhom(Strings.callMe, author.name)}
          onPress={call}
          style={styles.call}
        />
      </>
    );
  return (
    <View style={styles.hello}>
      <HelloButton
        form="ForumCard"
        member={author}
        navigator={navigator}
        buttonClickEvent={activeEvent}
        onSent={() => setGreeted(true)}
      />
    </View>
  );
}

const { linkBlue } = getTheme();
const styles = StyleSheet.create({
  call: { marginStart: 'auto' },
  hello: { marginStart: 'auto' },
});

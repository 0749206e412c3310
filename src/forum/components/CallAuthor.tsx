import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { CallPresenter } from '@/call/CallPresenter';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { RoomCall } from '@/models/RoomCall';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { HelloSent } from '@/star/HelloSent';
import { useHello } from '@/star/useHello';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { ActionButton } from './ActionButton';

interface CallAuthorProps {
  author: User;
  navigator: Navigator;
  activeEvent: (name: string) => void;
}

/** What the member and somebody else have had with each other. Without an answer nothing is offered. */
function useSharedRoom({ id }: User): RoomCall | undefined {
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
  const hello = useHello({ member: author, navigator });
  const isPaidCall = useUser()?.isAngel || author.isAngel;
  if (equalMe(author) || !author.callable || !(isPaidCall || room)) return null;

  function call() {
    activeEvent('ForumCardCall');
    CallPresenter.sharedInstance().callStar(author, navigator);
  }
  function greet() {
    activeEvent('Hello');
    hello.press();
  }
  if (isPaidCall || room?.liked || hello.isSent)
    return (
      <>
        {hello.isSentNow && <HelloSent />}
        <Tappable aria-label={Strings.callMe} onPress={call} style={styles.call}>
          <Icon name="icon_call" color={linkBlue} />
        </Tappable>
      </>
    );
  return (
    <ActionButton
      icon={<Icon name="icon_hello" size={20} color={VIOLET} />}
      text={Strings.likeTabs_like}
      label={Strings.likeTabs_like}
      color={VIOLET}
      onPress={greet}
      style={styles.hello}
    />
  );
}

const VIOLET = '#B794F4';
const { touch, linkBlue } = getTheme();
const styles = StyleSheet.create({
  call: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    marginStart: 'auto',
  },
  hello: { marginStart: 'auto', paddingEnd: 0 },
});

import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { CallPresenter } from '@/call/CallPresenter';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';

interface CallAuthorProps {
  author: User;
  navigator: Navigator;
  activeEvent: (name: string) => void;
}

/** Whether the member has said hello to somebody before. */
function useHasSaidHello({ id }: User): boolean {
  const [greeted, setGreeted] = useState<User['id']>();
  useEffect(() => {
    if (id === undefined) return;
    ApiClient.sharedInstance()
      .fetchRoomByOther({ other_user_id: id })
      .then(
        (room) => room?.liked && setGreeted(id),
        () => {},
      );
  }, [id]);
  return id !== undefined && greeted === id;
}

/** Calls the author of a post: hosts at any time, others after a hello. */
export function CallAuthor({ author, navigator, activeEvent }: CallAuthorProps) {
  const hasSaidHello = useHasSaidHello(author);
  const isPaidCall = useUser()?.isAngel || author.isAngel;
  if (equalMe(author) || !author.callable || !(isPaidCall || hasSaidHello)) return null;
  function call() {
    activeEvent('ForumCardCall');
    CallPresenter.sharedInstance().callStar(author, navigator);
  }
  return (
    <Tappable aria-label={Strings.callMe} onPress={call} style={styles.button}>
      <Icon name="icon_call" color={linkBlue} />
    </Tappable>
  );
}

const { touch, linkBlue } = getTheme();
const styles = StyleSheet.create({
  button: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    marginStart: 'auto',
  },
});

import { useState } from 'react';
import { withChanges } from '@/core/createPagedList';
import { sameId } from '@/core/sameId';
import { useEvent } from '@/core/useEvent';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { FootButton } from '@/ui/FootButton';
import { HelloSent } from './HelloSent';
import { useHello } from './state/useHello';

interface HelloBarProps {
  member: User;
  navigator: Navigator;
  /** The list from which the member was chosen. */
  contentType?: string;
  /** Something else on the screen shines already. */
  isQuiet?: boolean;
  buttonClickEvent: (button: string) => void;
  call: () => void;
  /** The two have greeted each other. */
  write: () => void;
  /** A host writes to whom they like. */
  writeAsHost?: () => void;
}

/** A call, and a hello to begin with, side by side at the foot of a profile or chat; two who have greeted each other write. */
export function HelloBar({
  member: known,
  navigator,
  contentType,
  isQuiet,
  buttonClickEvent,
  call,
  write,
  writeAsHost,
}: HelloBarProps) {
  const me = useUser();
  const [isGreeted, setGreeted] = useState(false);
  useEvent('pairEntry', ({ kind, user }) => {
    if (kind === 'like' && sameId(user?.id, known.id)) setGreeted(true);
  });
  const member = isGreeted ? withChanges(known, { likedByOther: true }) : known;
  const hello = useHello({ member, navigator, contentType });
  const { callable, isFree, isAngel, likedByOther } = member;
  const mustPay = me?.starBuyWallConfig?.pay_to_reply && !me.membership?.is_star_premium;
  const isFreeCall = isFree && !isAngel && !me?.isAngel && !mustPay;
  const isBusy = Boolean(member.busy);
  const reporting = (button: string, action: () => void) => () => {
    buttonClickEvent(button);
    action();
  };
  const message = { icon: 'icon_tab_chat', text: Strings.likeTabs_sendMessage } as const;
  return (
    <>
      {hello.isSentNow && <HelloSent />}
      <FootButton
        icon={isBusy ? 'icon_calling' : 'icon_call'}
        text={isBusy ? Strings.busy : isFreeCall ? Strings.callMeFree : Strings.callMe}
        isOff={!callable || isBusy}
        onPress={reporting('Call', call)}
      />
      {me?.isAngel && writeAsHost ? (
        <FootButton isMain={!isQuiet} {...message} onPress={writeAsHost} />
      ) : hello.isSent && !hello.isSending && likedByOther ? (
        <FootButton isMain={!isQuiet} {...message} onPress={reporting('ChatRoom', write)} />
      ) : (
        <FootButton
          isMain={!isQuiet}
          icon="icon_hello"
          text={hello.isSent ? Strings.likeTabs_send : Strings.likeTabs_like}
          isOff={hello.isSent}
          onPress={reporting('Hello', hello.press)}
        />
      )}
    </>
  );
}

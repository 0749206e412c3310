/*
 * Draws two buttons: a call button, and beside it one slot that holds either the hello or the
 * message button. `useHello` supplies the state of the hello, and a local flag, set by an event,
 * marks the member as having greeted back, so the slot can change while the screen is open.
 * Presses are reported by name before they act, except for a host's message, which goes straight
 * to `writeAsHost`.
 */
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
  /** The list from which the profile was opened. */
  contentType?: string;
  /** Another button on the screen is highlighted. */
  isQuiet?: boolean;
  buttonClickEvent: (button: string) => void;
  call: () => void;
  /** Once both have greeted. */
  write: () => void;
  /** For hosts, who can write to anybody. */
  writeAsHost?: () => void;
}

/** The buttons for a call and a hello, at the foot of a profile or chat. Once both have greeted, they can write. */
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
  // The event carries a user, so it is compared with the member shown here; a hello from somebody
  // else must not open the chat button.
  useEvent('pairEntry', ({ kind, user }) => {
    if (kind === 'like' && sameId(user?.id, known.id)) setGreeted(true);
  });
  // `useHello` and the buttons below must work with the same member, so the change is made before
  // both.
  const member = isGreeted ? withChanges(known, { likedByOther: true }) : known;
  const hello = useHello({ member, navigator, contentType });
  const { callable, isFree, isAngel, likedByOther } = member;
  const mustPay = me?.starBuyWallConfig?.pay_to_reply && !me.membership?.is_star_premium;
  // The call is named free only if nobody involved is an angel and no payment is due. With
  // `isFree` and `pay_to_reply` set but no star premium, `mustPay` holds and the text is `callMe`.
  // A busy member overrides both texts.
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

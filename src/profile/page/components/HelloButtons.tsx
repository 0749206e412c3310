import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { HelloSent } from '@/star/HelloSent';
import { useHello } from '@/star/useHello';
import { useShown } from '../state/ShownProfile';
import type { useActions } from '../state/useActions';
import { DockButton } from './DockButton';

/** A call, and a hello to begin with; two who have greeted each other write. */
export function HelloButtons({ actions }: { actions: ReturnType<typeof useActions> }) {
  const { member, navigator, contentType, buttonClickEvent } = useShown();
  const viewer = useUser();
  const hello = useHello({ member, navigator, contentType });
  const { callable, isFree, likedByOther } = member;
  const mustPay = viewer?.starBuyWallConfig?.pay_to_reply && !viewer.membership?.is_star_premium;
  const isFreeCall = isFree && !viewer?.isAngel && !mustPay;

  function write() {
    buttonClickEvent('ChatRoom');
    void actions.openChat();
  }
  function greet() {
    buttonClickEvent('Hello');
    hello.press();
  }
  const message = { icon: 'icon_tab_chat', text: Strings.likeTabs_sendMessage } as const;
  const isBusy = Boolean(member.busy);
  return (
    <>
      {hello.isSentNow && <HelloSent />}
      <DockButton
        icon={isBusy ? 'icon_calling' : 'icon_call'}
        text={isBusy ? Strings.busy : isFreeCall ? Strings.callMeFree : Strings.callMe}
        isOff={!callable || isBusy}
        onPress={() => {
          buttonClickEvent('Call');
          actions.call();
        }}
      />
      {viewer?.isAngel ? (
        <DockButton isMain {...message} onPress={actions.writeAsHost} />
      ) : hello.isSent && likedByOther ? (
        <DockButton isMain {...message} onPress={write} />
      ) : (
        <DockButton
          isMain
          icon="icon_hello"
          text={hello.isSent ? Strings.likeTabs_send : Strings.likeTabs_like}
          isOff={hello.isSent}
          onPress={greet}
        />
      )}
    </>
  );
}

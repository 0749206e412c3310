/*
 * Draws up to three buttons for the shown member: a voice call, a video call and a message. The
 * member record and the viewer together decide which appear, what they say and whether a price is
 * shown, while actions supplies the presses and the busy and room states. Prices concern hosts who
 * are not yet friends of the viewer.
 */
import { useUser } from '@/core/useUser';
import { perMinute } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { useShown } from '../state/ShownProfile';
import type { useActions } from '../state/useActions';
import { DockButton } from './DockButton';

/** The default price of a message, in cans. */
const MESSAGE_PRICE = 20;

/** Calls, and messages to a host, with their prices. */
export function CallButtons({ actions }: { actions: ReturnType<typeof useActions> }) {
  const { member } = useShown();
  const viewer = useUser();
  const { isAngel, isFree, angelPricePerMin, angelVideoPricePerMin } = member;
  // Both sides have to allow video: the member by their own setting, the viewer by theirs.
  const hasVideo = Boolean(member.allowVideoCall && viewer?.enableAngelVideoCall);
  // Free calls are announced only between two members who are not hosts.
  const isFreeForViewer = isFree && !isAngel && !viewer?.isAngel;
  const { areFriends, isBusy, isRoomOpen } = actions;
  /** Three buttons leave room only for the prices. */
  const isShort = isAngel && hasVideo && !areFriends;

  /** A coupon pays for the first call to a host. */
  const price = (text: string) =>
    isAngel && !areFriends && !viewer?.shouldShowFreeAngel(isFree, member) ? text : undefined;
  // Being a host takes precedence, so a host's button does not say that the call is free.
  const voice = isAngel
    ? Strings.angelVoiceCall
    : isFreeForViewer
      ? Strings.callMeFree
      : Strings.callMe;
  // An open room outranks the busy state in the text of the first button, but isBusy still
  // switches it off. The message button stays usable during a call. Its price falls back to 20
  // when the viewer's settings have none, while an unknown call price shows as '--'.
  return (
    <>
      <DockButton
        isMain
        icon={isBusy ? 'icon_calling' : 'icon_call'}
        text={isRoomOpen ? Strings.profileView_cta : isBusy ? Strings.busy : voice}
        isShort={isShort}
        price={isRoomOpen || isBusy ? undefined : price(perMinute(angelPricePerMin ?? '--'))}
        isOff={isBusy}
        onPress={actions.call}
      />
      {hasVideo && (
        <DockButton
          icon="icon_video"
          text={isFreeForViewer ? Strings.callMeFree : Strings.videoCall}
          isShort={isShort}
          price={price(perMinute(angelVideoPricePerMin ?? '--'))}
          isOff={isBusy}
          onPress={actions.callWithVideo}
        />
      )}
      {isAngel && (
        <DockButton
          icon="icon_tab_chat"
          text={Strings.likeTabs_sendMessage}
          isShort={isShort}
          price={price(String(viewer?.premiumChatConfig?.message_price ?? MESSAGE_PRICE))}
          onPress={areFriends ? actions.openChat : actions.write}
        />
      )}
    </>
  );
}

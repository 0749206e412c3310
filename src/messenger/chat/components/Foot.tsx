/*
 * Fills the place of the input with whatever the given area calls for: an offer to unlock, a
 * notice, a call button or the bar for a first hello. The area picks one builder from a table, and
 * the builders draw on the room's live state and on the signed-in user. Calls go through the
 * chat's shared call function, memberships through the purchase controller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { withChanges } from '@/core/createPagedList';
import { getTheme, PaddingBottom } from '@/core/Theme';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { perMinute } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { PurchaseController } from '@/purchase/PurchaseController';
import { HelloBar } from '@/star/HelloBar';
import { CansLabel } from '@/ui/CansLabel';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { StartButton } from '@/ui/StartButton';
import { textStyles } from '@/ui/textStyles';
import { useChat } from '../ChatContext';
import type { InputArea } from '../state/inputArea';

interface FootProps {
  /**
   * The two areas left out have no foot. Because the table below is keyed by this type, a new
   * input area fails to compile until it gets contents there or is excluded here.
   */
  area: Exclude<InputArea, 'bar' | 'nothing'>;
  buttonClickEvent: (button: string) => void;
}

/** Replaces the input toolbar where members can't write yet. */
export function Foot({ area, buttonClickEvent }: FootProps) {
  const { model, navigator, call } = useChat();
  const { other, invalidChat, roomCall } = model.use();
  const me = useUser();

  const unlock = () =>
    new PurchaseController(navigator).showIntro('premium', {
      introBtnEvent: {
        btnName: PurchaseIntroBtn.UnlockChatRoomTextPair,
        btnFeature: PurchaseIntroFeature.TextPair,
      },
      initIntroIndex: 'UnlockChatRoomFromTextPair',
    });
  // A coupon for this host makes the call free, which hides the price on the button below.
  const isFree = other && me?.isAngelCallCouponAvailable(other);
  // Only undefined leaves the label out. A price of 0 would still be shown, so callers pass
  // undefined for a call without a price.
  const callButton = (price?: number) => (
    <StartButton
      isSmall
      icon="icon_call"
      text={Strings.voiceCall}
      isOff={invalidChat}
      onPress={call}
    >
      {price !== undefined && (
        <View style={styles.price}>
          <CansLabel cans={perMinute(price)} size={13} />
        </View>
      )}
    </StartButton>
  );
  // The entries are functions, so that only the chosen area's contents are built.
  const contents: Record<typeof area, () => ReactNode> = {
    unlock: () => (
      <LinearGradientButton
        text={Strings.randomTextChatUnlock}
        action={unlock}
        disabled={invalidChat}
      />
    ),
    blocked: () => (
      <Text style={[textStyles.small, styles.notice]}>{Strings.chatroomV2_blockStar}</Text>
    ),
    callHost: () => callButton(isFree ? undefined : other?.angelPricePerMin),
    call: () => callButton(),
    // The like and call state comes from the room and is laid over the member, because the bar
    // reads it all from one object. Nothing is drawn until the other member is known.
    hello: () =>
      other && (
        <View style={styles.hello}>
          <HelloBar
            member={withChanges(other, {
              liked: roomCall.liked,
              likedByOther: roomCall.likedByOther,
              isFree: roomCall.isPro || roomCall.isFree,
              callable: !invalidChat,
            })}
            navigator={navigator}
            buttonClickEvent={buttonClickEvent}
            call={call}
            write={() => new PurchaseController(navigator).showIntro('star_premium')}
          />
        </View>
      ),
  };
  return <View style={styles.foot}>{contents[area]()}</View>;
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  foot: { padding: space.m, paddingBottom: PaddingBottom },
  hello: { flexDirection: 'row', gap: space.s },
  notice: { textAlign: 'center', padding: space.m },
  price: {
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
});

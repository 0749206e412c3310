import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { getTheme, PaddingBottom } from '@/core/Theme';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { CansLabel } from '@/ui/CansLabel';
import { Lamp } from '@/ui/Lamp';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';
import type { InputArea } from '../state/inputArea';
import { useChat } from './ChatContext';

/** Stands where members write, in conversations that begin with something else. */
export function Foot({ area }: { area: Exclude<InputArea, 'bar' | 'nothing'> }) {
  const { model, navigator, call } = useChat();
  const { other, invalidChat } = model.use();
  const me = useUser();

  const unlock = () =>
    EventBus.emit('OpenPremiumPaywall', {
      navigator,
      kind: 'premium',
      introBtnEvent: {
        btnName: PurchaseIntroBtn.UnlockChatRoomTextPair,
        btnFeature: PurchaseIntroFeature.TextPair,
      },
      firstPage: 'UnlockChatRoomFromTextPair',
    });
  const isFree = other && me?.isAngelCallCouponAvailable(other);
  const callButton = (price?: number) => (
    <Lamp isSmall icon="icon_call" text={Strings.voiceCall} isOff={invalidChat} onPress={call}>
      {price !== undefined && (
        <View style={styles.price}>
          <CansLabel cans={`${price} ${Strings.callAngel_perMin}`} size={13} />
        </View>
      )}
    </Lamp>
  );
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
    hello: () => callButton(),
  };
  return <View style={styles.foot}>{contents[area]()}</View>;
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  foot: { padding: space.m, paddingBottom: PaddingBottom },
  notice: { textAlign: 'center', padding: space.m },
  price: {
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
});

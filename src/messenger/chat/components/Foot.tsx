import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { getTheme, PaddingBottom } from '@/core/Theme';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { CansLabel } from '@/ui/CansLabel';
import { Icon } from '@/ui/Icon';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { Tappable } from '@/ui/Tappable';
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
    <Tappable disabled={invalidChat} onPress={call} style={styles.call}>
      <Icon name="icon_call" size={20} />
      <Text style={textStyles.strong}>{Strings.voiceCall}</Text>
      {price !== undefined && (
        <View style={styles.price}>
          <CansLabel cans={`${price} ${Strings.callAngel_perMin}`} size={13} />
        </View>
      )}
    </Tappable>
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

const { solid, space, radius } = getTheme();
const styles = StyleSheet.create({
  foot: { padding: space.m, paddingBottom: PaddingBottom },
  notice: { textAlign: 'center', padding: space.m },
  call: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    borderRadius: radius.xl,
    backgroundColor: solid.blue,
  },
  price: {
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.25)',
  },
});

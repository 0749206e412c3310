/*
 * Offers presents in a sheet with a heading, the shop and a bottom row. A present chosen in the
 * shop goes through `give`, which leaves the sending to the caller and then brings the stock and
 * the sheet in line with the result.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { GiftRecord } from '@/core/config/gifts';
import { getTheme } from '@/core/Theme';
import { useBackHandler } from '@/core/useBackHandler';
import { Strings } from '@/i18n/Strings';
import { BonusButton } from '@/live/gifts/BonusButton';
import { GiftPanelBottom } from '@/live/gifts/GiftPanelBottom';
import { LiveGiftPanel } from '@/live/gifts/LiveGiftPanel';
import { renewStock, takeFromStock } from '@/live/gifts/stock';
import type { Navigator } from '@/platform/navigator/types';
import { CloseSheet } from '@/ui/panel/headParts';
import { textStyles } from '@/ui/textStyles';

interface GiftPanelProps {
  /** The region whose presents are offered. */
  regionId?: number;
  /** Returns whether it was sent. `arrive` runs when it was sent after all, though that had looked impossible. */
  send: (present: GiftRecord, arrive: () => void) => Promise<boolean>;
  close: () => void;
  navigator: Navigator;
  buttonClickEvent: (button: string) => void;
}

/** Presents to comment with, in the keyboard's place. */
export function GiftPanel({ regionId, send, close, navigator, buttonClickEvent }: GiftPanelProps) {
  // Returning true marks the back press as used, so it closes the sheet and does not also leave
  // the screen.
  useBackHandler(() => {
    close();
    return true;
  });
  async function give(present: GiftRecord) {
    // The callback serves a present that arrives although `send` could not confirm it. The stock
    // is then renewed instead of being counted down here, and the sheet closes late.
    const isTaken = await send(present, () => {
      renewStock(present);
      close();
    });
    // The stock changes only after a confirmed sending. On false the sheet stays open and the
    // stock is left alone, so the member can choose again.
    if (isTaken) {
      takeFromStock(present);
      close();
    }
    // The shop gets the result too, as `give` is its `sendGift`.
    return isTaken;
  }
  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <Text role="heading" style={textStyles.title}>
          {Strings.forumDetailView_sendPresentTitle}
        </Text>
        <View style={styles.close}>
          <CloseSheet onPress={close} />
        </View>
      </View>
      <LiveGiftPanel
        shop={{ place: 'post', regionId }}
        sendGift={give}
        isLow
        navigator={navigator}
        buttonClickEvent={buttonClickEvent}
      />
      <GiftPanelBottom navigator={navigator}>
        <BonusButton navigator={navigator} />
      </GiftPanelBottom>
    </View>
  );
}

const { radius, space, surface } = getTheme();
const styles = StyleSheet.create({
  sheet: {
    overflow: 'hidden',
    borderTopStartRadius: radius.xl,
    borderTopEndRadius: radius.xl,
    backgroundColor: surface.high,
  },
  head: { height: 56, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', end: space.s },
});

/*
 * Shows the sheet with either the sticker picker or the gift panel, or nothing, as `open` says.
 * The caller owns that state: this component only asks for a change through `close`. Stickers pass
 * a gate and then go to the model, while presents go through `useGiving`.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ChatRoomBtn } from '@/core/tracking/ButtonNames';
import { useBackHandler } from '@/core/useBackHandler';
import { BonusButton } from '@/live/gifts/BonusButton';
import { GiftPanelBottom } from '@/live/gifts/GiftPanelBottom';
import { LiveGiftPanel } from '@/live/gifts/LiveGiftPanel';
import { useChat } from '../ChatContext';
import { useGates } from '../state/useGates';
import { useGiving } from '../state/useGiving';
import { StickerPicker } from './StickerPicker';

/**
 * One value instead of two flags, so stickers and presents can't be open together.
 */
export type Accessory = 'none' | 'sticker' | 'present';

interface AccessoriesProps {
  open: Accessory;
  close: () => void;
  buttonClickEvent: (button: string) => void;
}

/** Stickers or presents, under the field. */
export function Accessories({ open, close, buttonClickEvent }: AccessoriesProps) {
  const { model, navigator } = useChat();
  const { other } = model.use();
  const passes = useGates();
  const give = useGiving(buttonClickEvent);
  // Back closes an open sheet and reports true. With nothing open it reports false and leaves the
  // press to others.
  useBackHandler(() => {
    if (open !== 'none') close();
    return open !== 'none';
  });

  // Must stay below the hooks, which have to run in the same order whether or not the sheet is
  // open.
  if (open === 'none') return null;
  return (
    <View style={styles.sheet}>
      {open === 'sticker' ? (
        <StickerPicker
          onSend={async (sticker) => {
            // The gate is awaited, so the sticker goes out only after a yes; a refusal sends
            // nothing and leaves the sheet open.
            if (await passes('premium', 'starPremium')) model.sendSticker(sticker);
          }}
        />
      ) : (
        <>
          <LiveGiftPanel
            shop={{ place: 'chat', regionId: other?.regionId }}
            sendGift={give}
            isLow
            navigator={navigator}
            buttonClickEvent={buttonClickEvent}
          />
          <GiftPanelBottom
            navigator={navigator}
            onBuy={() => buttonClickEvent(ChatRoomBtn.ClickPurchaseInPresentList)}
          >
            <BonusButton
              navigator={navigator}
              onPress={() => buttonClickEvent(ChatRoomBtn.ClickBonusInPresentList)}
            />
          </GiftPanelBottom>
        </>
      )}
    </View>
  );
}

const { radius, surface } = getTheme();
const styles = StyleSheet.create({
  // In the keyboard's place, so that the conversation stays in sight after each choice.
  sheet: {
    overflow: 'hidden',
    borderTopStartRadius: radius.xl,
    borderTopEndRadius: radius.xl,
    backgroundColor: surface.high,
  },
});

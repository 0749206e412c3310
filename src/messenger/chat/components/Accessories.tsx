import { StyleSheet, View } from 'react-native';
import type { GiftRecord } from '@/core/config/gifts';
import { getTheme } from '@/core/Theme';
import { ChatRoomBtn } from '@/core/tracking/ButtonNames';
import { useBackHandler } from '@/core/useBackHandler';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PresentList } from '../../PresentList';
import { SendGiftStatus } from '../state/sendPresent';
import { useGates } from '../state/useGates';
import { useChat } from './ChatContext';
import { StickerPicker } from './StickerPicker';

export type Accessory = 'none' | 'sticker' | 'present';

interface AccessoriesProps {
  open: Accessory;
  close: () => void;
  buttonClickEvent: (button: string) => void;
}

/** What can be chosen under the field in place of words. */
export function Accessories({ open, close, buttonClickEvent }: AccessoriesProps) {
  const { model, navigator } = useChat();
  const { other } = model.use();
  const passes = useGates();
  useBackHandler(() => {
    if (open !== 'none') close();
    return open !== 'none';
  });

  async function givePresent(present: GiftRecord): Promise<boolean> {
    const { status, refusal } = await model.sendPresent(present);
    if (status === SendGiftStatus.Success) buttonClickEvent(ChatRoomBtn.SendPresent);
    if (status === SendGiftStatus.Failed)
      Alerts.alert(refusal ?? Strings.cantConnect, '', Strings.tryAgainLater);
    if (status === SendGiftStatus.NoCoin)
      (await catalog()).sendGiftNoCansDialog(present.coin ?? 0, navigator);
    return status === SendGiftStatus.Success;
  }
  if (open === 'none') return null;
  return (
    <View style={styles.sheet}>
      {open === 'sticker' ? (
        <StickerPicker
          onSend={(sticker) => passes('premium', 'starPremium') && model.sendSticker(sticker)}
        />
      ) : (
        <PresentList
          navigator={navigator}
          regionId={other?.regionId}
          onAngelPresentSend={givePresent}
          buttonClickEvent={buttonClickEvent}
        />
      )}
    </View>
  );
}

const { radius, surface } = getTheme();
const styles = StyleSheet.create({
  // A sheet's form, in the keyboard's place: the conversation stays in sight for the next one.
  sheet: {
    overflow: 'hidden',
    borderTopStartRadius: radius.xl,
    borderTopEndRadius: radius.xl,
    backgroundColor: surface.high,
  },
});

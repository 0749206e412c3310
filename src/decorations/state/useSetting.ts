/*
 * Keeps a draft of the decorations that the member tries on and stores it when they save. Presses
 * collect in `change`, which is laid over the earlier choice to give `worn`; the marked offer and
 * the current sticker are both read from `worn`. Saving checks the sticker's text, stores the
 * draft, hands over the sticker and closes the screen, in that order, and a failure on the way
 * leaves the screen open.
 */
import { useState } from 'react';
import { getRadioRoomStickerDefaultText } from '@/core/config/stickers';
import type { ChoiceRecord } from '@/core/decorations/LiveReward';
import { mergeChoices } from '@/core/decorations/mergeChoices';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { Alerts } from '@/ui/dialogs/Alerts';
import { useUnsaved } from '@/ui/unsaved';
import { choose, isWorn, type Offer, offersOf } from './choosing';
import { handOverSticker } from './handOverSticker';
import { useOwnDecorations } from './useOwnDecorations';

/** The decorations that the member tries on. Others see them only once they are saved. */
export function useSetting(props: ScreenProps<'views.UserDecorateSetting'>) {
  const { type, navigator, selectedSticker } = props;
  const { buttonClickEvent } = useScreenTracking('UserDecorateSetting');
  const { owned, chosen } = useOwnDecorations();
  const [change, setChange] = useState<ChoiceRecord>({});
  const words = selectedSticker?.hostText ?? '';
  const [hostText, setHostText] = useState(words);
  useUnsaved(() => hostText !== words);
  const { isBusy, once } = useOneAtATime();

  const offers = offersOf(type, owned);
  // Members of languages without decorations have stickers, too, but no place that keeps their choice.
  const before = mergeChoices({ streamer_sticker: selectedSticker?.id }, chosen);
  const worn = mergeChoices(before, change);
  const isOn = (offer: Offer) => isWorn(type, offer, worn);
  const sticker = type === 'streamer_sticker' ? offers.find(isOn) : undefined;

  const save = () =>
    once(async () => {
      // Spaces alone count as blank. The alert's button fills in the default text but does not
      // save, so the member sees the text and has to save again.
      if (sticker && !hostText.trim()) {
        const fill = () => setHostText(getRadioRoomStickerDefaultText());
        Alerts.alert('', Strings.liveStickerSettingView_cannnotLeftBlankText, Strings.ok, fill);
        return;
      }
      try {
        // Sends what was changed here, not the merged `worn`. The handover waits for it, so a
        // refusal passes no sticker on.
        await FirebaseManager.sharedInstance().setFirebaseLiveCustomRewardSetting(change);
      } catch {
        Alerts.alert(Strings.decorationNotSaved ?? '');
        return;
      }
      // Runs without a sticker as well, so that a choice of none is handed over too. The typed
      // text replaces the offer's own.
      if (type === 'streamer_sticker')
        handOverSticker(sticker && { ...sticker, hostText }, props, buttonClickEvent);
      navigator.close();
    });

  return {
    owned,
    offers,
    worn,
    isOn,
    // Chooses against `worn`, which is what the member sees, but merges the result into `change`,
    // so that earlier unsaved presses are kept.
    press: (offer?: Offer) => setChange(mergeChoices(change, choose(type, worn, offer))),
    hasSticker: sticker !== undefined,
    hostText,
    setHostText,
    isSaving: isBusy,
    save,
  };
}

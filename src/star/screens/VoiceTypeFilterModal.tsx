/*
 * Lets a member choose one goal and several voices, and saves them as wishes. The sheet keeps both
 * as a draft: want() and hear() either change it or open the purchase intro, depending on the
 * member, and apply() is the one step that writes it to the shared wishes. Closing in another way
 * drops the draft. The options' checked and disabled states are derived from the draft at each
 * render.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getVoiceTypeTags, type VoiceTypeId } from '@/auth/onboarding/VoiceTypeTags';
import { getWantTargetLabelTags, type WantTargetId } from '@/auth/onboarding/WantTargetLabel';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { FilterPanelBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { ModalView } from '@/platform/focus';
import type { ScreenProps } from '@/platform/navigator/types';
import { Pressable } from '@/platform/pressable';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Choices } from '@/ui/Choices';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { Sheet } from '@/ui/panel/Sheet';
import { changeWishes, MOST_VOICES, useWishes } from '../state/wishes';

/**
 * Among the goals this is an id like the others. Among the voices it stands for an empty
 * selection, and hear() never adds it to `voiceTypes`.
 */
const ANY = 'all';

/** The filter of the lists. Some choices need the membership: it is offered, and the sheet stays open below. */
export default function VoiceTypeFilterModal({
  navigator,
}: ScreenProps<'views.VoiceTypeFilterModal'>) {
  // A membership bought from the offer reaches the open sheet through this hook, so the next press
  // is already judged by it.
  const user = useUser();
  const { buttonClickEvent } = useScreenTracking('TargetFilterIcon');
  const wishes = useWishes();
  // The saved wishes are only the starting values: a later change to them does not reach an open
  // sheet.
  const [wantTarget, setWantTarget] = useState<WantTargetId>(wishes.wantTarget);
  const [voiceTypes, setVoiceTypes] = useState(wishes.voiceTypes);
  const isPremium = Boolean(user?.membership?.is_premium);
  const close = () => navigator.close();

  const offer = (btnName: string) =>
    new PurchaseController(navigator).showIntro('premium', {
      introBtnEvent: { btnName, btnFeature: PurchaseIntroFeature.Filters },
      initIntroIndex: 'FindTargetFilter',
    });

  // Choosing anybody is free, even after a membership with other wishes has ended.
  function want(id: WantTargetId) {
    // The offer meets only members whose `gender` is true and who have no membership. A false or
    // missing `gender` passes.
    if (id === ANY || isPremium || !user?.gender) setWantTarget(id);
    else offer(FilterPanelBtn.LookingFor);
  }
  function hear(id: VoiceTypeId | typeof ANY) {
    // This comes before the check of the membership, so that voices left from an ended one can
    // still be cleared. Taking off a single voice, though, leads to the offer.
    if (id === ANY) setVoiceTypes([]);
    else if (!isPremium) offer(FilterPanelBtn.VoiceType);
    else if (voiceTypes.includes(id)) setVoiceTypes(voiceTypes.filter((one) => one !== id));
    else setVoiceTypes([...voiceTypes, id]);
  }

  function apply() {
    // The event carries the goal but not the voices.
    buttonClickEvent(wantTarget);
    changeWishes({ wantTarget, voiceTypes });
    close();
  }

  // `as const` keeps the literal type of the id, so that the same option fits both groups and
  // their handlers.
  const anything = { id: ANY, text: Strings.voiceType_filter_modal_anything } as const;
  // The tag for anybody is taken out here and comes back as `anything`, last and without an icon.
  const goals = getWantTargetLabelTags()
    .filter(({ id }) => id !== ANY)
    .map(({ id, icon, text }) => ({ id, text: `${icon} ${text}` }));
  // The limit is kept through `isDisabled` below, as hear() does not count. In a full selection
  // the chosen voices stay enabled, so that one can be swapped for another, and so does
  // 'Anything'.
  const isFull = voiceTypes.length >= MOST_VOICES;
  return (
    <ModalView isScreen aria-label={Strings.filter} style={styles.screen}>
      <Pressable aria-hidden tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
      <Sheet
        title={Strings.voiceType_filter_modal_title}
        close={close}
        foot={
          <LinearGradientButton text={Strings.voiceType_filter_modal_apply_button} action={apply} />
        }
      >
        <Choices
          title={Strings.voiceType_filter_modal_wantTarget_title}
          role="radio"
          options={[...goals, anything]}
          isChosen={(id) => id === wantTarget}
          onPress={want}
        />
        {RemoteConfigManager.sharedInstance().isVoiceTypeFilterEnable() && (
          <Choices
            title={Strings.voiceType_filter_modal_voice_title}
            hint={Strings.voiceType_filter_modal_subTitle}
            role="checkbox"
            options={[...getVoiceTypeTags(), anything]}
            isChosen={(id) => (id === ANY ? voiceTypes.length === 0 : voiceTypes.includes(id))}
            isDisabled={(id) => isFull && id !== ANY && !voiceTypes.includes(id)}
            onPress={hear}
          />
        )}
      </Sheet>
    </ModalView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });

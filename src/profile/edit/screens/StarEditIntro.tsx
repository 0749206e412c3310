/*
 * Lets the member write an intro, fill it from interest chips and record a voice clip. Text goes
 * to local state and to the editor in the same step, and the recorder reports finished clips
 * through its own callback, so there is nothing to save on closing. What is shown around the field
 * depends on three things: whether a clip exists, whether one is being recorded, and whether the
 * keyboard is in the way.
 */
import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { RecordBar } from '@/media/recorder/RecordBar';
import { useRecordBar } from '@/media/recorder/useRecordBar';
import { VoiceBar } from '@/media/recorder/VoiceBar';
import type { ScreenProps } from '@/platform/navigator/types';
import { isAndroid } from '@/platform/os';
import { SceneContainer } from '@/ui/SceneContainer';
import { InterestChips } from '../InterestChips';
import { IntroTextInput } from '../IntroTextInput';
import { useInterests } from '../state/useInterests';
import { VOICE_FILE } from '../state/useProfileDraft';

/** The member's intro, as a text and as a recording. Each change reaches the editor below at once. */
export default function StarEditIntro({
  navigator,
  intro: shown,
  voice,
  onIntroChange,
  onRecordFinished,
}: ScreenProps<'views.StarEditIntro'>) {
  useScreenTracking('EditIntroView');
  // The prop is only the starting value. Later edits live here, so the field does not depend on
  // this screen getting new props.
  const [intro, setIntro] = useState(shown);
  const interests = useInterests();
  const take = useRecordBar({ file: VOICE_FILE, voice, onRecordFinished, navigator });
  // Set by the field's focus and blur, and also cleared when the keyboard hides.
  const [isTyping, setTyping] = useState(false);
  // Without this listener isTyping would stay true after the back key, and the foot would remain
  // hidden on Android.
  useEffect(() => {
    // Android's back key hides the keyboard, and leaves the field its focus.
    const hidden = Keyboard.addListener('keyboardDidHide', () => setTyping(false));
    return () => hidden.remove();
  }, []);

  // Used by the field and the chips alike, so both keep the local text and the editor's draft
  // equal.
  function write(text: string) {
    setIntro(text);
    onIntroChange(text);
  }
  // The Japanese list has many short entries.
  const wraps = Strings.getLanguage() === 'ja';
  // Built once and placed in one of two spots: wrapped chips scroll with the text, while the
  // others stay in the foot above the recorder.
  const chips = (
    <InterestChips interests={interests} intro={intro} onIntroChange={write} wraps={wraps} />
  );
  // An earlier clip is left out while recording, so the record bar with its stop and cancel takes
  // its place. With a clip kept and no recording running, only the voice bar shows, and it must be
  // removed before a new recording can start.
  const kept = take.isRecording ? undefined : take.kept;
  // There is little room above Android's keyboard. A running recording always stays visible.
  const isFootHidden = isAndroid && isTyping && !take.isRecording;
  // Taps that a child handles do not close the keyboard first, so a chip works on the first tap.
  return (
    <SceneContainer>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <IntroTextInput
          intro={intro}
          onIntroChange={write}
          onFocus={() => setTyping(true)}
          onBlur={() => setTyping(false)}
        />
        {kept && <VoiceBar voice={kept.voice} onRemove={take.remove} />}
        {wraps && chips}
      </ScrollView>
      {!isFootHidden && (
        <View style={styles.foot}>
          {!wraps && chips}
          {!kept && (
            <RecordBar
              isRecording={take.isRecording}
              seconds={take.seconds}
              record={take.record}
              confirm={take.stop}
              cancel={take.cancel}
            />
          )}
        </View>
      )}
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.l, padding: space.l },
  foot: { gap: space.s },
});

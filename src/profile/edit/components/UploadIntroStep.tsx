/*
 * Shows the intro field with interest chips and a done button below it. The text belongs to the
 * caller: field and chips both write through the same callback.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { BottomButton } from '@/ui/BottomButton';
import { InterestChips } from '../InterestChips';
import { IntroTextInput } from '../IntroTextInput';
import { useInterests } from '../state/useInterests';

interface UploadIntroStepProps {
  /**
   * Only an empty string dims the button; a single space already counts as text.
   */
  intro: string;
  onIntroChange: (intro: string) => void;
  onIntroDone: () => void;
}

/** Asks for an intro. */
export const UploadIntroStep = ({ intro, onIntroChange, onIntroDone }: UploadIntroStepProps) => (
  <>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <IntroTextInput intro={intro} onIntroChange={onIntroChange} />
    </ScrollView>
    <InterestChips interests={useInterests()} intro={intro} onIntroChange={onIntroChange} mayFill />
    <BottomButton text={Strings.uploadAvatarView_done} action={onIntroDone} isDim={intro === ''} />
  </>
);

/**
 * The scroll view persists handled taps, so its pressable children react at once while the
 * keyboard is open.
 */
const styles = StyleSheet.create({ page: { padding: getTheme().space.l } });

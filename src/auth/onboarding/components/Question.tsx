import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import { NextPart } from '@/platform/readFrom/NextPart';
import { BottomButton } from '@/ui/BottomButton';
import { Entering } from '@/ui/dialogs/Entrance';

interface QuestionProps {
  /** The member came here by stepping back. */
  isBack: boolean;
  /** There is an answer. A press tells otherwise what is missing, unless the question may stay open. */
  isReady: boolean;
  onContinue: () => void;
  children: ReactNode;
}

const WAY = 40;

/** A question with the way on below it, which comes in from its side. Each has a key. */
export function Question({ isBack, isReady, onContinue, children }: QuestionProps) {
  const translateX = isBack === isRightToLeft() ? WAY : -WAY;
  return (
    <View style={styles.question}>
      <Entering
        entrance={{ animate: { opacity: 0, translateX }, duration: motion.calm }}
        settles
        style={styles.question}
      >
        <ScrollView keyboardShouldPersistTaps="handled">
          <NextPart style={styles.page}>{children}</NextPart>
        </ScrollView>
      </Entering>
      <BottomButton text={Strings.continue} action={onContinue} isDim={!isReady} />
    </View>
  );
}

const { space, motion } = getTheme();
const styles = StyleSheet.create({
  question: { flex: 1 },
  page: { gap: space.xl, padding: space.l, paddingTop: space.xl },
});

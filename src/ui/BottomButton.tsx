import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { LinearGradientButton } from './LinearGradientButton';

interface BottomButtonProps
  extends Pick<
    ComponentProps<typeof LinearGradientButton>,
    'text' | 'icon' | 'image' | 'action' | 'disabled'
  > {
  /** Something is still missing; a press may tell what. */
  isDim?: boolean;
}

/** The way on from a question, in reach of the thumb. */
export function BottomButton({ isDim = false, ...button }: BottomButtonProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <LinearGradientButton
      {...button}
      imageStyle={styles.mark}
      backgroundStyle={[styles.button, { marginBottom: bottom + space.l }, isDim && styles.dim]}
    />
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  button: { height: 56, marginHorizontal: space.l, marginTop: space.s },
  // Its words can still be read.
  dim: { opacity: 0.6 },
  mark: { width: 24, height: 24 },
});

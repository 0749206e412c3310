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
  /** Looks disabled, but a press can explain what is missing. */
  isDim?: boolean;
}

/** The main button at the foot of a page. */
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
  // Keeps the text readable.
  dim: { opacity: 0.6 },
  mark: { width: 24, height: 24 },
});

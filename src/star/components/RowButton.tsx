/*
 * Draws a round picture button whose label is read by screen readers but not shown.
 */
import { Image, StyleSheet } from 'react-native';
import { roundButton } from '@/ui/IconButton';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';

interface RowButtonProps {
  /**
   * These names are looked up in ImageAssets, so a new one needs a picture there.
   */
  picture: 'icon_chat' | 'icon_fire' | 'icon_game';
  label: string;
  onPress: () => void;
}

/** An action at the end of a member's row. */
export const RowButton = ({ picture, label, onPress }: RowButtonProps) => (
  <Tappable aria-label={label} onPress={onPress} style={styles.button}>
    <Image source={ImageAssets[picture]} style={styles.picture} />
  </Tappable>
);

/**
 * The background follows the spread so that it overrides any colour in roundButton.
 */
const styles = StyleSheet.create({
  button: {
    ...roundButton,
    backgroundColor: 'rgb(33,35,48)',
  },
  picture: { width: 24, height: 24 },
});

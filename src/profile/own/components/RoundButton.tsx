/*
 * Gives the icon buttons beside the member's picture their shared look: one icon size, a faint
 * border and a filled round ground. Icon, label and press handler pass straight through to
 * `IconButton`.
 */
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { IconButton } from '@/ui/IconButton';
import type { GlyphName } from '@/ui/IconSelection';

/**
 * Size and style are not offered as props, which keeps the buttons on both sides of the picture
 * alike.
 */
interface RoundButtonProps {
  icon: GlyphName;
  label: string;
  onPress: () => void;
}

/** A button beside the member's picture. */
export const RoundButton = ({ icon, label, onPress }: RoundButtonProps) => (
  <IconButton icon={icon} size={22} label={label} onPress={onPress} style={styles.button} />
);

const { surface, text, radius } = getTheme();
const styles = StyleSheet.create({
  button: {
    borderWidth: 1,
    borderColor: text.faint,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
});

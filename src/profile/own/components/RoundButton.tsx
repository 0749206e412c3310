import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';

interface RoundButtonProps {
  icon: GlyphName;
  label: string;
  onPress: () => void;
}

/** Stands beside the member's face. */
export const RoundButton = ({ icon, label, onPress }: RoundButtonProps) => (
  <Tappable aria-label={label} onPress={onPress} style={styles.button}>
    <Icon name={icon} size={22} />
  </Tappable>
);

const { surface, text, radius, touch } = getTheme();
const styles = StyleSheet.create({
  button: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: text.faint,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
});

/*
 * Draws a rounded button with one line of text and an optional icon before it.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface PillProps {
  text: string;
  icon?: GlyphName;
  onPress: () => void;
}

/** An option of the next match. */
export const Pill = ({ text, icon, onPress }: PillProps) => (
  <Tappable onPress={onPress} style={styles.pill}>
    {icon && <Icon name={icon} size={18} color={getTheme().text.normal} />}
    <Text numberOfLines={1} style={[textStyles.small, styles.text]}>
      {text}
    </Text>
  </Tappable>
);

/**
 * This text is the theme's set of text colours. Inside Pill the prop of the same name hides it,
 * which is why the icon's colour is fetched through getTheme() there.
 */
const { space, radius, surface, touch, text } = getTheme();
/**
 * The pill grows with its text up to the parent's width; then flexShrink makes the text give way
 * and end in an ellipsis.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: touch,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  text: { flexShrink: 1, fontWeight: '600', color: text.normal },
});

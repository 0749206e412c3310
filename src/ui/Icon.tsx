import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { isRightToLeft } from '@/platform/lang';
import { fontFamily, type GlyphName, IconSelection } from './IconSelection';

interface IconProps {
  name: GlyphName;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
}

/** Mirrored in right-to-left languages. */
const directed: GlyphName[] = ['icon_back', 'icon_next'];

/** A glyph of the icon font. Screen readers skip it: the control around it has the label. */
export function Icon({ name, size = 24, color = 'white', style }: IconProps) {
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      style={[
        styles.glyph,
        { fontSize: size, lineHeight: size, minWidth: size, color },
        directed.includes(name) && isRightToLeft() && styles.turned,
        style,
      ]}
    >
      {String.fromCodePoint(IconSelection[name])}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: { fontFamily, includeFontPadding: false, textAlign: 'center' },
  turned: { transform: [{ scaleX: -1 }] },
});

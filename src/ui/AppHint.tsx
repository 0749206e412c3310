/*
 * Lays a small card with an optional icon, picture, title and text over the whole screen. The
 * outer layer is a `Status`, which gets the title and text as its words, and the card inside it
 * enters with an animation. Nothing here ends the hint: it stays for as long as its parent renders
 * it.
 */
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  type ViewStyle,
} from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Status } from '@/platform/spoken';
import { Entering, growing } from './dialogs/Entrance';
import { Icon } from './Icon';
import type { GlyphName } from './IconSelection';
import { textStyles } from './textStyles';

interface AppHintProps {
  hintText?: string;
  icon?: GlyphName;
  image?: ImageSourcePropType;
  title?: string;
  /** Moves the card, which is centred by default. */
  position?: StyleProp<ViewStyle>;
}

/** A short text over the screen, which must remove it again. */
export const AppHint = ({ hintText, icon, image, title, position }: AppHintProps) => (
  <Status words={[title, hintText]} style={[styles.layer, position]}>
    <Entering entrance={growing} settles style={styles.card}>
      {icon && <Icon name={icon} size={28} />}
      {image && <Image source={image} />}
      {title && <Text style={[textStyles.strong, styles.text]}>{title}</Text>}
      {hintText && <Text style={[textStyles.small, styles.text]}>{hintText}</Text>}
    </Entering>
  </Status>
);

const { surface, space, radius } = getTheme();
/**
 * The layer covers everything but takes no touches, so the screen beneath can still be used.
 * `position` comes after `layer` and can override it: `justifyContent: 'flex-start'` moves the
 * card to the top.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 10000,
    elevation: 10000,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  card: {
    maxWidth: ww - 48,
    alignItems: 'center',
    gap: space.m,
    padding: space.xxl,
    borderRadius: radius.l,
    backgroundColor: surface.high,
    boxShadow: '0 12px 40px rgba(0,0,0,0.5)',
  },
  text: { color: 'white', textAlign: 'center' },
});

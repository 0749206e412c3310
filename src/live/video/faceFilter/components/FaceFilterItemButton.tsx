/*
 * Draws one choice in a sideways row: a circle with a picture or glyph, a title, and a dot below.
 * Whether it is chosen or set comes from the parent, and the two are independent of each other.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { ImageAssets, type PictureName } from '@/ui/images';
import { sideways } from '@/ui/sideways';
import { Tappable } from '@/ui/Tappable';

interface FaceFilterItemButtonProps {
  title: string;
  image?: Exclude<PictureName, 'hello_sent'>;
  icon?: GlyphName;
  /** The picture is smaller than the circle. */
  isSmall?: boolean;
  /**
   * Colours the circle and the title, and is told to screen readers as a pressed state.
   */
  isChosen?: boolean;
  /** It differs from the default. */
  isSet?: boolean;
  onPress: () => void;
}

/**
 * The dot is drawn in any case and only gets a colour when `isSet` is true: blue if the item is
 * also chosen, otherwise white. Without a colour it still takes its place, so items keep their
 * height.
 */
export const FaceFilterItemButton = ({
  title,
  image,
  icon,
  isSmall,
  isChosen,
  isSet,
  onPress,
}: FaceFilterItemButtonProps) => (
  <Tappable
    aria-label={title}
    aria-pressed={isChosen}
    onPress={onPress}
    style={[sideways.part, styles.button]}
  >
    <View style={[styles.circle, isChosen && styles.chosen]}>
      {image && <Image source={ImageAssets[image]} style={isSmall ? styles.small : styles.image} />}
      {icon && <Icon name={icon} size={24} />}
    </View>
    <Text numberOfLines={1} style={[styles.title, isChosen && styles.chosenTitle]}>
      {title}
    </Text>
    <View style={[styles.dot, isSet && (isChosen ? styles.chosen : styles.set)]} />
  </Tappable>
);

const { linkBlue, radius, space, surface, text } = getTheme();
/**
 * Both the circle and the dot use `chosen`, so a size or border added there would change both. It
 * comes after `circle` in the list and thereby overrides its background.
 */
const styles = StyleSheet.create({
  button: { width: 68, alignItems: 'center', gap: space.xs },
  circle: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  image: { width: 48, height: 48 },
  small: { width: 24, height: 24 },
  title: { fontSize: 10, lineHeight: 14, color: text.normal },
  chosenTitle: { color: linkBlue, fontWeight: '700' },
  dot: { width: 4, height: 4, borderRadius: radius.round },
  set: { backgroundColor: 'white' },
  chosen: { backgroundColor: linkBlue },
});

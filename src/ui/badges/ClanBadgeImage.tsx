import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native';
import { leftToRight } from '@/platform/direction';
import { Size } from './badgeSizes';

interface ClanBadgeImageProps {
  url?: string;
  text?: string;
  size?: string;
  style?: StyleProp<ImageStyle>;
  styleText?: StyleProp<TextStyle>;
}

/** A clan's badge, as its members wear it, with the clan's text. */
export function ClanBadgeImage({
  url,
  text,
  size = Size.Small,
  style,
  styleText,
}: ClanBadgeImageProps) {
  if (!url || !text) return null;
  return (
    // The mark is on the left in every language.
    <View style={[leftToRight, styles.badge]}>
      <Image
        source={{ uri: url }}
        aria-hidden
        resizeMode="contain"
        style={[size === Size.Small && styles.small, style]}
      />
      <View style={styles.word}>
        <Text numberOfLines={1} style={[styles.text, styleText]}>
          {text}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center' },
  small: { width: 79, height: 18 },
  word: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  text: {
    marginHorizontal: 4,
    // Next to the mark, not at the far end.
    width: 55,
    color: 'white',
    fontSize: 10,
    fontWeight: '600',
    textAlign: 'center',
  },
});

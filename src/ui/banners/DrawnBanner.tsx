/*
 * Draws a pressable offer over a picture that fills it, with an optional close button in the
 * corner. The height alone picks the layout: up to `LOW` the words and the action share a row,
 * above it they stack. The close button is a sibling of the pressable area, not its child, so the
 * two presses stay apart.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import { IconButton } from '../IconButton';
import { Tappable } from '../Tappable';
import { textStyles } from '../textStyles';

interface DrawnBannerProps {
  /** A character at its end. */
  picture: ImageSourcePropType;
  /**
   * Also sets the room kept free for the character: the end padding is 1.1 times this, so a height
   * of 80 leaves 88.
   */
  height: number;
  /** Above the title. */
  hint?: string;
  /**
   * Gets two lines at most, and the rest is cut off.
   */
  title: string;
  /** The action, in a word or two. */
  way: string;
  /**
   * Runs for a press anywhere on the offer; the action's words are plain text without a handler of
   * their own.
   */
  onPress: () => void;
  /** Absent if it can't be closed. */
  onClose?: () => void;
}

/** An offer above a list: a drawing, with text in the member's language. */
export const DrawnBanner = ({
  picture,
  height,
  hint,
  title,
  way,
  onPress,
  onClose,
}: DrawnBannerProps) => (
  <View style={styles.place}>
    <Tappable
      onPress={onPress}
      style={[styles.banner, height > LOW && styles.high, { height, paddingEnd: height * 1.1 }]}
    >
      <Image
        source={picture}
        resizeMode="cover"
        style={[styles.picture, isRightToLeft() && styles.turned]}
      />
      <View style={height > LOW ? undefined : styles.words}>
        {hint && (
          <Text numberOfLines={1} style={[textStyles.small, styles.text]}>
            {hint}
          </Text>
        )}
        <Text numberOfLines={2} style={[textStyles.strong, styles.text, styles.title]}>
          {title}
        </Text>
      </View>
      <Text style={[textStyles.strong, styles.way]}>{way}</Text>
    </Tappable>
    {onClose && (
      <IconButton
        icon="icon_close"
        size={16}
        label={Strings.likeTabs_close}
        onPress={onClose}
        style={styles.close}
      />
    )}
  </View>
);

/** Up to this height the action stands beside the text, not below it. */
const LOW = 100;
const { space, radius } = getTheme();
/**
 * `turned` mirrors the picture in languages written from right to left, so that the character
 * moves to the side where `paddingEnd` leaves room.
 */
const styles = StyleSheet.create({
  place: { marginHorizontal: space.l, marginVertical: space.s },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingStart: space.l,
    overflow: 'hidden',
    borderRadius: radius.m,
  },
  high: { flexDirection: 'column', alignItems: 'flex-start', justifyContent: 'center' },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  turned: { transform: [{ scaleX: -1 }] },
  words: { flex: 1 },
  text: { color: 'white' },
  title: { lineHeight: 20 },
  way: {
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.32)',
  },
  close: { position: 'absolute', top: 0, end: 0 },
});

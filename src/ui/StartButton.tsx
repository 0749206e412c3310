/*
 * Draws a large or small button on a gradient, with an optional pulsating glow behind it. An
 * obstacle replaces the text and, unless `isOff` says otherwise, also turns the button off. While
 * busy, a spinner takes the place of the whole content, but the button keeps its name for screen
 * readers. The glow comes before the button in the tree, so it is painted beneath it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme, isIphone5S } from '@/core/Theme';
import { Loop } from '@/platform/loop';
import { Entering } from './dialogs/Entrance';
import { Icon } from './Icon';
import type { GlyphName } from './IconSelection';
import { Spinner } from './Spinner';
import { Tappable } from './Tappable';
import { textStyles } from './textStyles';

interface LampProps {
  text: string;
  /**
   * Not called while the button is busy or off, since both disable it.
   */
  onPress: () => void;
  /** For a button among others, as at the foot of a chat. */
  isSmall?: boolean;
  /** Another button is highlighted. */
  isDim?: boolean;
  /** Pulsates while it is the only button. */
  breathes?: boolean;
  /**
   * Icon and picture don't exclude each other; if both are given, the icon comes first.
   */
  icon?: GlyphName;
  /**
   * Drawn in the colour of the text, so only its shape counts.
   */
  picture?: ImageSourcePropType;
  /** Ignores presses. */
  busy?: boolean;
  /** It can't be pressed now. */
  isOff?: boolean;
  /** Why not, in place of the text. It may take more words. */
  obstacle?: string;
  /** Stands behind the text. */
  children?: ReactNode;
}

/**
 * The time for one way, from faint to bright; `swings` brings it back.
 */
const BREATH_MS = 1_500;
/**
 * Keeps the glow from appearing together with the button: it waits a second and then takes 800 ms.
 * This fade lies on the wrapper and the pulse on the loop within, so the two opacities multiply
 * instead of competing.
 */
const late = { animate: { opacity: 0 }, duration: 800, delay: 1_000 };

/** The highlighted button that starts a conversation. */
export const StartButton = ({
  obstacle,
  text: name,
  onPress,
  isSmall = false,
  isDim = false,
  breathes = !isSmall,
  icon,
  picture,
  busy = false,
  isOff = obstacle !== undefined,
  children,
}: LampProps) => {
  // The defaults above build on each other: `breathes` follows from `isSmall`, and `isOff` from
  // `obstacle`, so each must come after the one it reads. With an obstacle, this text is both
  // shown and spoken, in a smaller style that leaves room for more words.
  const text = obstacle ?? name;
  // Text, icon, picture and spinner share this colour, as the dim ground needs another one than
  // the lit gradient.
  const ink = isDim ? theme.text.normal : lit.ink;
  return (
    <View style={!isSmall && styles.place}>
      {breathes && !isOff && (
        <Entering entrance={late} style={styles.glow}>
          <Loop
            from={{ opacity: 0.3, scale: 0.98 }}
            to={{ opacity: 1, scale: 1.02 }}
            ms={BREATH_MS}
            swings
            style={styles.light}
          />
        </Entering>
      )}
      <Tappable
        aria-label={text}
        aria-busy={busy}
        disabled={busy || isOff}
        onPress={onPress}
        style={[isSmall && !isDim && styles.shining, isOff && styles.off]}
      >
        <LinearGradient
          colors={isDim ? DIM : lit.ground}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={[styles.lamp, isSmall && styles.small]}
        >
          {busy ? (
            <Spinner size={28} color={ink} />
          ) : (
            <>
              {icon && <Icon name={icon} size={20} color={ink} />}
              {picture && <Image source={picture} tintColor={ink} style={styles.picture} />}
              <Text
                numberOfLines={1}
                style={[
                  isSmall || obstacle ? textStyles.strong : textStyles.large,
                  styles.text,
                  { color: ink },
                ]}
              >
                {text}
              </Text>
              {children}
            </>
          )}
        </LinearGradient>
      </Tappable>
    </View>
  );
};

/**
 * Only for the large button; the small one overrides it with 48.
 */
const HEIGHT = isIphone5S() ? 50 : 64;
const theme = getTheme();
const { space, radius, surface } = theme;
const lit = theme.button.start;
/**
 * The gradient needs at least two colours, so the same one twice gives an even surface without a
 * second kind of background.
 */
const DIM = [surface.high, surface.high] as const;
/**
 * `place` shrinks to the button's width, and `glow` fills `place`, so the light fits any length of
 * text. The small button has no `place` and shines through its own shadow, unless it is dim.
 */
const styles = StyleSheet.create({
  place: { alignSelf: 'center', maxWidth: '100%' },
  glow: StyleSheet.absoluteFill,
  light: {
    flex: 1,
    borderRadius: radius.round,
    backgroundColor: '#FFC89C',
    boxShadow: '0 0 14px 3px rgba(255,225,195,0.6), 0 0 60px 18px rgba(255,160,110,0.5)',
  },
  lamp: {
    minWidth: 240,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.xxl,
    borderRadius: radius.round,
  },
  small: {
    minWidth: 0,
    height: 48,
    paddingHorizontal: space.xl,
  },
  shining: { borderRadius: radius.round, boxShadow: '0 0 24px rgba(255,160,110,0.35)' },
  picture: { width: 20, height: 20 },
  off: { opacity: 0.65 },
  text: { flexShrink: 1 },
});

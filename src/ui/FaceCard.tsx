import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type PressableProps,
  StyleSheet,
  View,
} from 'react-native';
import { getTheme } from '@/core/Theme';
import { Pressable } from '@/platform/pressable';

interface FaceCardProps extends Pick<PressableProps, 'onPress' | 'onLongPress'> {
  source: ImageSourcePropType;
  /** How high it is for a width of one. */
  ratio?: number;
  /** How far the picture is out of focus. */
  blur?: number;
  /** Lies over the picture, below all words. */
  frame?: ReactNode;
  /** At the top, where no face is. */
  chips?: ReactNode;
  /** What is written on the dark foot. */
  children: ReactNode;
  /** A button of its own, at the end of the foot. */
  action?: ReactNode;
  /** Covers the picture while a finger is on it. */
  pressed?: ReactNode;
  /** The foot leads somewhere else than the picture. */
  onFootPress?: () => void;
}

/** Somebody whose face fills a card, which says all that is written on it. It has its size before the picture comes. */
export function FaceCard({
  source,
  ratio = 1,
  blur,
  frame,
  chips,
  children,
  action,
  pressed: cover,
  onFootPress,
  ...presses
}: FaceCardProps) {
  const foot = <View style={[styles.foot, Boolean(action) && styles.beside]}>{children}</View>;
  return (
    <View style={styles.card}>
      {/* Large words make the card higher. */}
      <View style={{ paddingTop: `${100 * ratio}%` }} />
      <Image source={source} blurRadius={blur} style={[styles.all, styles.picture]} />
      {frame}
      <LinearGradient colors={SHADE} locations={DARK_AT} style={styles.shade} />
      <View style={styles.words}>
        <Pressable role="button" {...presses} style={styles.face}>
          {({ pressed }) => (
            <>
              {pressed && (cover || <View style={[styles.all, styles.pressed]} />)}
              {!onFootPress && foot}
              <View style={styles.chips}>{chips}</View>
            </>
          )}
        </Pressable>
        {onFootPress && (
          <Pressable role="button" onPress={onFootPress}>
            {foot}
          </Pressable>
        )}
      </View>
      {action && <View style={styles.action}>{action}</View>}
    </View>
  );
}

/** Keeps the place of a card until it comes. */
export const FaceCardSkeleton = ({ ratio = 1 }: { ratio?: number }) => (
  <View style={styles.card}>
    <View style={{ paddingTop: `${100 * ratio}%` }} />
  </View>
);

/** It leaves the mouth alone, and is dark as soon as the words begin. */
const SHADE = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.6)', 'rgba(0,0,0,0.85)'] as const;
const DARK_AT = [0, 0.35, 1] as const;
const { space, radius, surface, touch } = getTheme();
const styles = StyleSheet.create({
  card: {
    flex: 1,
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  all: StyleSheet.absoluteFill,
  picture: { width: '100%', height: '100%' },
  shade: { position: 'absolute', start: 0, end: 0, bottom: 0, height: '35%' },
  words: { flex: 1 },
  // Whoever listens hears the name first, which stands below.
  face: { flex: 1, flexDirection: 'column-reverse' },
  chips: {
    // At the top, also where they stand alone.
    marginBottom: 'auto',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.xs,
    padding: space.s,
  },
  foot: { paddingHorizontal: space.m, paddingVertical: space.s, alignItems: 'flex-start' },
  beside: { marginEnd: touch + space.s, paddingEnd: space.xs },
  action: { position: 'absolute', end: space.s, bottom: space.s, pointerEvents: 'box-none' },
  pressed: { backgroundColor: 'rgba(0,0,0,0.2)' },
});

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
  /** The height for a width of 1. */
  ratio?: number;
  /** The blur radius of the picture. */
  blur?: number;
  /** Lies over the picture, below the text. */
  frame?: ReactNode;
  /** At the top, above the face. */
  chips?: ReactNode;
  /** The text on the dark foot. */
  children: ReactNode;
  /** A separate button, at the end of the foot. */
  action?: ReactNode;
  /** Covers the picture while it is pressed. */
  pressed?: ReactNode;
  /** Gives the foot another action than the picture. */
  onFootPress?: () => void;
}

/** A member's picture as a card with text. Its size is fixed before the picture has loaded. */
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
      {/* Large fonts make the card higher. */}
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

/** The placeholder of a card. */
export const FaceCardSkeleton = ({ ratio = 1 }: { ratio?: number }) => (
  <View style={styles.card}>
    <View style={{ paddingTop: `${100 * ratio}%` }} />
  </View>
);

/** Starts below the mouth, and is dark where the text begins. */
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
  // Screen readers should read the name first, which stands below.
  face: { flex: 1, flexDirection: 'column-reverse' },
  chips: {
    // At the top, even when they stand alone.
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

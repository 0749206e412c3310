/*
 * Moves one paid comment across the screen, from just outside one edge to just outside the other.
 * The part of the flight that passed before mounting is worked out once, and Course then covers
 * the rest of the way in the rest of the time. The measured width of the comment sets the length
 * of the way, so it first flies with a guess and then with the real figure.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { allUnderWhite } from '@/core/contrast';
import { getTheme, ww } from '@/core/Theme';
import { Course } from '@/platform/course';
import { isRightToLeft } from '@/platform/lang';
import { runningTime } from '@/platform/runningTime';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { ViewFrom } from '@/ui/badges/vipBadge';
import { textStyles } from '@/ui/textStyles';
import { roomFace } from '../../room/roomFace';
import { FLIGHT_MS, type Flight } from '../createBullets';

/** Used until the width is measured. */
const USUAL_WIDTH = 520;
/** Start and end are this far outside. */
const OUTSIDE = 15;
const FIRST_NOBLE = 5;

/** One flying comment. Longer ones are faster, so that all take the same time. */
export function BulletLane({ flight: { comment, startedAt } }: { flight: Flight }) {
  // It may be mounted late, after another scene.
  const [flown] = useState(() => Math.min(0.99, (runningTime() - startedAt) / FLIGHT_MS));
  // At least 0.01, because flown stops at 0.99, so the division for still below never meets zero.
  const ahead = 1 - flown;
  const [width, setWidth] = useState(USUAL_WIDTH);
  const from = ww + OUTSIDE;
  // With a screen of 375 and a width of 520, from is 390 and way is 925, so the flight ends at 390
  // - 925 = -535. Mounted 6 seconds late, flown is 0.4 and the comment begins at 390 - 370 = 20.
  const way = from + width + OUTSIDE;
  const towards = isRightToLeft() ? -1 : 1;
  const { user, message, bullet_type, background_color, background_start, background_end } =
    comment;
  // A single colour and a list both end up as a list. The gradient needs two colours or more, so a
  // lone one is passed twice below.
  const [first = CLEAR, ...others] = allUnderWhite([background_color ?? CLEAR].flat() as Colours);
  const isNoble = bullet_type === 'vip' && (user?.vipBadgeLevel ?? 0) >= FIRST_NOBLE;
  // A newly measured width changes the key, which mounts Course again with the longer or shorter
  // way. The value for still is the moment at which translateX is 0.
  return (
    <Course
      key={width}
      at={(moment) => ({ translateX: towards * (from - (flown + moment * ahead) * way) })}
      ms={FLIGHT_MS * ahead}
      still={(from / way - flown) / ahead}
      style={styles.flight}
    >
      <View
        onLayout={({ nativeEvent }) => setWidth(Math.ceil(nativeEvent.layout.width))}
        style={styles.frame}
      >
        <LinearGradient
          colors={[first, others[0] ?? first, ...others.slice(1)]}
          start={background_start ?? { x: 1, y: 0 }}
          end={background_end ?? { x: 0, y: 0 }}
          style={styles.body}
        >
          <Image source={roomFace(user ?? {})} style={styles.face} />
          <Text numberOfLines={1} style={[textStyles.body, styles.text, styles.name]}>
            {`${user?.name ?? ''}: `}
          </Text>
          <Text numberOfLines={1} style={[textStyles.body, styles.text]}>
            {message}
          </Text>
          {isNoble && (
            <VipLevelBadge vipBadgeLevel={user?.vipBadgeLevel} viewFrom={ViewFrom.BulletComment} />
          )}
        </LinearGradient>
      </View>
    </Course>
  );
}

type Colours = [string, ...string[]];
const CLEAR = 'rgba(0,0,0,0.6)';
const { radius, space } = getTheme();
/**
 * The frame's 46 are the body's 40 plus a padding of 3 above and below; change them together.
 */
const styles = StyleSheet.create({
  // Wider than any comment, even beyond the screen.
  flight: { width: 2_000, marginTop: -3, alignItems: 'flex-start' },
  frame: {
    height: 46,
    padding: 3,
    borderRadius: radius.round,
    backgroundColor: 'rgba(255,255,255,0.6)',
    boxShadow: '0 2px 8px rgba(0,0,0,0.4)',
  },
  body: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    borderRadius: radius.round,
  },
  face: { width: 24, height: 24, borderRadius: radius.round },
  text: { color: 'white' },
  name: { maxWidth: 120 },
});

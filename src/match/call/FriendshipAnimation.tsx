/*
 * Plays one value, `way`, from 0 to 1 and derives the scene, the text and the fading of the cover
 * from it. A separate timer of `ms` takes the cover away and calls `onEnd`, so the end comes
 * without movement too.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { movementWanted } from '@/platform/movement';
import { textStyles } from '@/ui/textStyles';
import { along } from './components/along';
import { Meeting } from './components/Meeting';
import { Parting } from './components/Parting';

interface FriendshipAnimationProps {
  isFriendship: boolean;
  /** The two it is about; without their pictures two lights meet. */
  faces?: readonly [ImageSourcePropType?, ImageSourcePropType?];
  /** When it makes way for what follows. */
  ms?: number;
  onEnd?: () => void;
}

/**
 * The time for the whole of `way`. With linear easing a share of it is a share of time: 0.28 is
 * reached after 840 ms.
 */
const LENGTH_MS = 3_000;
/** Where it stands for members who want no movement. */
const STILL = 0.62;
const WIDTH = 250;
const HEIGHT = 410;

/** Two people have become friends, or have not. Covers the screen until it has told so. */
export function FriendshipAnimation({
  isFriendship,
  faces = [],
  ms = 2_800,
  onEnd,
}: FriendshipAnimationProps) {
  const [isShown, setShown] = useState(true);
  // Calls the newest `onEnd` without being a dependency, so a parent that passes a new function at
  // each render does not restart the timer.
  const end = useEffectEvent(() => {
    setShown(false);
    onEnd?.();
  });
  useEffect(() => {
    const timer = setTimeout(() => end(), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  // Without movement the value stays at `STILL`, 0.62, past the 0.42 at which the text is fully
  // visible.
  const way = useRef(new Animated.Value(movementWanted() ? 0 : STILL)).current;
  useEffect(() => {
    if (!movementWanted()) return;
    const movement = Animated.timing(way, {
      toValue: 1,
      duration: LENGTH_MS,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    movement.start();
    return () => movement.stop();
  }, [way]);
  // Stands after the hooks, which have to run in each render.
  if (!isShown) return null;
  // The share of `way` at which the timer ends: 2,800 of 3,000 ms give about 0.93, so the cover
  // fades from 0.85 on, in its last 240 ms.
  const last = ms / LENGTH_MS;
  return (
    <Animated.View
      style={[
        styles.cover,
        { opacity: along(way, [0, 0], [0.05, 1], [last - 0.08, 1], [last, 0]) },
      ]}
    >
      <View style={styles.scene}>
        {isFriendship ? <Meeting way={way} faces={faces} /> : <Parting way={way} />}
      </View>
      <Animated.Text
        role="status"
        style={[
          textStyles.large,
          styles.text,
          {
            opacity: along(way, [0.28, 0], [0.42, 1]),
            transform: [{ translateY: along(way, [0.28, 16], [0.42, 0]) }],
          },
        ]}
      >
        {isFriendship ? Strings.matchView_youBecomeFriend : Strings.matchStatusMatchFail}
      </Animated.Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 2000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(8,5,12,0.93)',
  },
  scene: { width: WIDTH, height: HEIGHT },
  text: { position: 'absolute', bottom: '16%', start: 24, end: 24, textAlign: 'center' },
});

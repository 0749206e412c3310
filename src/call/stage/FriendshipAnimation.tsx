import { useEffect, useEffectEvent, useState } from 'react';
import { type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { hh } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Course } from '@/platform/course';
import { textStyles } from '@/ui/textStyles';
import { along } from './along';
import { Meeting } from './components/Meeting';
import { Parting } from './components/Parting';
import type { Stage } from './stageIn';

interface FriendshipAnimationProps {
  isFriendship: boolean;
  /** The two it is about; without their pictures two lights meet. */
  faces?: readonly [ImageSourcePropType?, ImageSourcePropType?];
  /** Where the two stand already, as in a match call: then they meet from there, and stay. */
  stage?: Stage;
  ms?: number;
  onEnd?: () => void;
}

/** Where it stands for members who want no movement. */
const STILL = 0.66;

const cover = along([0, 0], [0.06, 1], [0.9, 1], [1, 0]);

/** Two people have become friends, or have not. Covers the screen until it has told so. */
export function FriendshipAnimation({
  isFriendship,
  faces = [],
  stage,
  ms = 2_800,
  onEnd,
}: FriendshipAnimationProps) {
  const [isShown, setShown] = useState(true);
  const end = useEffectEvent(() => {
    setShown(false);
    onEnd?.();
  });
  useEffect(() => {
    const timer = setTimeout(() => end(), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  if (!isShown) return null;

  const { middle, reach } = stage ?? { middle: hh * 0.42, reach: 130 };
  const course = { ms, still: STILL };
  return (
    <View style={styles.layer}>
      <Course {...course} at={(moment) => ({ opacity: cover(moment) })} style={styles.cover} />
      <View style={[styles.scene, { top: middle }]}>
        {isFriendship ? (
          <Meeting {...course} reach={reach} faces={faces} shown={stage ? () => 1 : cover} />
        ) : (
          <Parting {...course} />
        )}
      </View>
      <Course
        {...course}
        at={(moment) => ({ opacity: told(moment), translateY: rising(moment) })}
        style={[styles.text, { top: middle + reach * 1.32 }]}
      >
        <Text role="status" style={[textStyles.large, styles.words]}>
          {isFriendship ? Strings.matchView_youBecomeFriend : Strings.matchStatusMatchFail}
        </Text>
      </Course>
    </View>
  );
}

const told = along([0.28, 0], [0.42, 1], [0.82, 1], [0.9, 0]);
const rising = along([0.28, 16], [0.42, 0]);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2000, overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#0B0710' },
  scene: { position: 'absolute', start: '50%' },
  text: { position: 'absolute', start: 24, end: 24 },
  words: { textAlign: 'center' },
});

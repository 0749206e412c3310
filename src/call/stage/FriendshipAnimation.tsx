/*
 * Lays a full-screen scene over the page, moves both faces from the deciding to the friends
 * positions, and calls `onEnd` when its time is up. The timer starts on mount and is cleared on
 * unmount, so closing early doesn't report an end.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { session } from '@/core/session/state';
import { hh } from '@/core/Theme';
import { faceOf } from '@/ui/faceOf';
import { SceneContainer } from '@/ui/SceneContainer';
import { Pair } from './Pair';
import { scenes } from './scenes';

interface FriendshipAnimationProps {
  /** The new friend's picture, if any. */
  friend?: ImageSourcePropType;
  onEnd: () => void;
}

/**
 * As long as the 2,800 ms course of Glow and Joy, whose last frame is empty; a shorter time would
 * cut them off.
 */
const LASTS_MS = 2_800;
const REACH = 130;

/** Celebrates a new friendship on screens without a stage. The opener tells the news afterwards. */
export function FriendshipAnimation({ friend, onEnd }: FriendshipAnimationProps) {
  const [me] = useState(() => faceOf(session.user, 'profile', 'large'));
  // Reaches the newest `onEnd` without restarting the timer when the callback changes.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const timer = setTimeout(() => end(), LASTS_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.layer}>
      <SceneContainer isDark>
        <View style={[styles.stage, { height: hh * 0.84 }]}>
          <Pair scene="friends" reach={REACH} from={scenes.deciding} me={me} partner={friend} />
        </View>
      </SceneContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2000, overflow: 'hidden' },
  stage: { overflow: 'visible' },
});

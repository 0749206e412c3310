/*
 * Draws the room's current special gift across the whole stage, as a vector animation, a picture
 * or both, and plays its sound beside it. The room's `specialGifts` supplies one turn at a time,
 * and the inner component holds the state for just that turn. Leaving the component clears the
 * turns and stops the sound.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { quietly } from '@/core/quietly';
import { CallEngine } from '@/media/calling/CallEngine';
import { Glide } from '@/platform/glide';
import { movementWanted } from '@/platform/movement';
import { VectorAnimation } from '@/platform/vector';
import { useRoom } from '../room/useRoom';
import type { Play } from './state/preparePlay';

/** The gift that plays on the stage now. Touches pass through to the people below. */
export default function SpecialGiftPlayer() {
  const { specialGifts } = useRoom();
  const turn = specialGifts.use();
  // Stops when the room is left or minimized, and doesn't repeat later.
  useEffect(() => specialGifts.clear, [specialGifts]);
  // The turn's number is the key, so each new turn mounts a fresh `Shown`. The same gift twice in
  // a row starts its animation and sound again, and a picture that failed before gets another try.
  return turn ? <Shown key={turn.number} play={turn.entry} /> : null;
}

/** The frame shown to members who turned animations off. */
const HALF = 0.5;
const APPEARING_MS = 240;

function Shown({ play }: { play: Play }) {
  const { document, picture, standIn, renew, width, ms } = play;
  const [isDamaged, setDamaged] = useState(false);
  function replace() {
    setDamaged(true);
    renew?.();
  }
  useSound(play);
  const size = { maxWidth: width ?? '100%', maxHeight: width ?? '100%' } as const;
  return (
    <View aria-hidden style={styles.stage}>
      {document && (
        <VectorAnimation
          document={document}
          ms={ms}
          progress={movementWanted() ? undefined : HALF}
          style={[styles.whole, size]}
        />
      )}
      {picture && (
        <Glide
          from={{ opacity: 0, scale: 0.6 }}
          to={{}}
          ms={APPEARING_MS}
          style={[styles.picture, size]}
        >
          <Image
            source={isDamaged ? standIn : picture}
            onError={isDamaged ? undefined : replace}
            resizeMode="contain"
            style={styles.whole}
          />
        </Glide>
      )}
    </View>
  );
}

function useSound({ sound, soundParams }: Play): void {
  useEffect(() => {
    if (!sound) return;
    const engine = CallEngine.sharedInstance();
    // The cleanup below keeps this id and stops exactly the sound that this effect started.
    // `soundId` and `filePath` come after the spread, so `soundParams` can't override them.
    const soundId = Date.now();
    quietly(() => engine.playAudioEffect({ ...soundParams, soundId, filePath: sound }));
    return () => quietly(() => engine.stopEffectBySoundId(soundId));
  }, [sound, soundParams]);
}

const styles = StyleSheet.create({
  stage: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  whole: { width: '100%', height: '100%' },
  picture: { width: 320, height: 320 },
});

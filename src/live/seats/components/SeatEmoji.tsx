/*
 * Looks up the emoji by name, loads its animation and draws it until it finishes. `played` holds
 * the name that has finished, which keeps it from starting again while the entry still carries it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getRadioOnAirEmojiList } from '@/core/config/stickers';
import { VectorAnimation } from '@/platform/vector';
import { useVector } from '../../files/vectorFile';

/** Plays a new emoji once over its sender's seat. */
export function SeatEmoji({ name }: { name?: string }) {
  const emoji = name && getRadioOnAirEmojiList().find((one) => one.name === name);
  const document = useVector(emoji ? emoji.file_url : undefined);
  const [played, setPlayed] = useState<string>();
  // Once the name is gone the memory is cleared, so "wow", nothing, "wow" plays twice. The check
  // of `played` ends the repeated render that setting state here causes.
  if (!name && played) setPlayed(undefined);
  if (!document || played === name) return null;
  return (
    <VectorAnimation document={document} onFinish={() => setPlayed(name)} style={styles.emoji} />
  );
}

const OVER = -3;
const styles = StyleSheet.create({
  emoji: { position: 'absolute', top: OVER, bottom: OVER, start: OVER, end: OVER },
});

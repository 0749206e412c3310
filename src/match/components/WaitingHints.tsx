/*
 * Shows one hint at a time in a band of fixed height. useTurns advances a counter, hintAt picks
 * the text for it, and a new text enters with an animation. Without a connection the text is empty
 * but the band stays, so its neighbours don't move.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useTurns } from '@/core/useTurns';
import { useUser } from '@/core/useUser';
import { Entering } from '@/ui/dialogs/Entrance';
import { centred, textStyles } from '@/ui/textStyles';
import { hintAt } from '../state/hintAt';
import { useSocketConnected } from '../state/useSocketConnected';

const CHANGE_MS = 3_000;
const coming = { animate: { translateY: 18, opacity: 0 }, duration: 500 };

/** Changing hints during the search. */
export function WaitingHints() {
  const { enable, hints = [], first_hint = '' } = useUser()?.matchRadarConfig ?? {};
  const [changes, setChanges] = useState(0);
  const isConnected = useSocketConnected();
  useTurns(setChanges, enable && hints.length > 0 ? CHANGE_MS : undefined);
  if (!enable || !(first_hint || hints.length > 0)) return null;
  // The hints promise a partner soon.
  const text = isConnected ? hintAt(changes, hints, first_hint) : '';
  // The text is also the key: a different one mounts a new Entering, which plays the entrance
  // again, while a render with the same text leaves it alone.
  return (
    <View style={styles.band}>
      <Entering key={text} entrance={coming} settles>
        <Text numberOfLines={2} style={[textStyles.body, styles.text]}>
          {text}
        </Text>
      </Entering>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { height: 48, alignSelf: 'stretch', justifyContent: 'center', overflow: 'hidden' },
  text: centred,
});

/*
 * Draws an appraisal as a card and redraws it with a growing count of hearts. The ref goes to the
 * drawing, so the parent can reach its handle.
 */
import { type Ref, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useInterval } from '@/core/useInterval';
import { Drawing } from '@/platform/drawing';
import type { DrawingHandle } from '@/platform/drawing/types';
import { cats } from '../content/cats';
import type { Appraisal } from '../state/appraisal';
import { catCard, HEARTS } from '../state/catCard';

const HEART_MS = 100;

interface CatResultProps {
  of: Appraisal;
  ref: Ref<DrawingHandle>;
}

/** The card fills up with hearts when it is first seen. */
export function CatResult({ of, ref }: CatResultProps) {
  const [shown, setShown] = useState(0);
  // Once all hearts are shown, the interval gets no delay any more.
  useInterval(setShown, shown < HEARTS ? HEART_MS : undefined);
  // An unknown kind leaves both undefined instead of throwing.
  const { name, text } = cats.kinds[of.kind] ?? {};
  // Pairs meters and hearts by position, with their final values even while the card still fills.
  const meters = of.hearts.map((value, i) => `${cats.meters[i]} ${value}`);
  return (
    <Drawing
      ref={ref}
      of={catCard(of, shown)}
      label={[name, text, ...meters, `${cats.likeness} ${of.likeness}%`].join('\n')}
      style={styles.card}
    />
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  card: { flex: 1, marginBottom: space.l, marginHorizontal: space.l },
});

/*
 * Repeats one placeholder twelve times, each fading in its own loop. What doesn't fit is cut off,
 * and screen readers get a single name for the whole.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { readAsOne } from '@/platform/spoken';

/**
 * Each row is a sixth further than the one above, so the fading runs down the list: row 3 has the
 * phase 0.5.
 */
const PHASES = Array.from({ length: 12 }, (_, place) => place / 6);

/** The placeholders of a list's rows. */
export const Skeletons = ({ children }: { children: ReactElement }) => (
  <View {...readAsOne} role="progressbar" aria-label={Strings.loading} style={styles.skeletons}>
    {PHASES.map((phase) => (
      <Loop
        key={phase}
        from={{ opacity: 0.9 }}
        to={{ opacity: 0.35 }}
        ms={900}
        swings
        phase={phase}
      >
        {children}
      </Loop>
    ))}
  </View>
);

const styles = StyleSheet.create({ skeletons: { flex: 1, overflow: 'hidden' } });

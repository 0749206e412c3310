/*
 * Takes the own clan from the shared state and hands it to the given function, which draws the
 * page inside a scroll view.
 */
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { Clan } from '@/models/Clan';
import { Loaded } from '@/ui/Loaded';
import { renewClan, useClan } from '../state/ownClan';

/** A page about the own clan, drawn only once the clan is loaded. */
export function LoadedClan({ children }: { children: (clan: Clan) => ReactElement }) {
  const { clan, failure } = useClan();
  // The answer of renewClan is dropped, because a renewed clan or a failure comes back through
  // useClan.
  return (
    <Loaded reply={{ value: clan, error: failure, load: () => void renewClan() }}>
      {(loaded) => <ScrollView contentContainerStyle={styles.page}>{children(loaded)}</ScrollView>}
    </Loaded>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({ page: { gap: space.m, padding: space.l } });

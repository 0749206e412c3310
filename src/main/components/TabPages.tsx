import { Activity, memo, useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelectedTab } from '@/core/mainScreen/mainTabs';
import { Boundary, PendingPart } from '@/platform/navigator/Boundary';
import type { Navigator } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { usePage } from '../pageCode';

/**
 * The page of the open tab. Pages that were open before are kept as they were left, and come back at once. The pressed
 * button answers first, however long its page takes.
 */
export function TabPages({ navigator }: { navigator: Navigator }) {
  const selected = useDeferredValue(useSelectedTab());
  const [open, setOpen] = useState(selected);
  const [visits, setVisits] = useState<Record<string, number>>({ [selected]: 1 });
  if (open !== selected) {
    setOpen(selected);
    setVisits({ ...visits, [selected]: (visits[selected] ?? 0) + 1 });
  }
  return Object.entries(visits).map(([id, visit]) => (
    <Activity key={id} mode={id === selected ? 'visible' : 'hidden'}>
      <KeptPage id={id} visit={visit} navigator={navigator} />
    </Activity>
  ));
}

interface PageProps {
  id: string;
  navigator: Navigator;
}

/** Each visit draws it anew, since a hidden page hears of nothing. What happens to other tabs does not. */
const KeptPage = memo(({ id, navigator }: PageProps & { visit: number }) => (
  <View style={styles.page}>
    <Boundary place={`${id} tab`}>
      <Page id={id} navigator={navigator} />
    </Boundary>
  </View>
));

function Page({ id, navigator }: PageProps) {
  const Drawn = usePage(id);
  if (Drawn) return <Drawn navigator={navigator} />;
  return (
    <SceneContainer>
      <PendingPart />
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ page: StyleSheet.absoluteFill });

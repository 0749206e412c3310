import { Activity, useDeferredValue, useState } from 'react';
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
  const [opened, setOpened] = useState([selected]);
  if (!opened.includes(selected)) setOpened([...opened, selected]);
  return opened.map((id) => (
    <Activity key={id} mode={id === selected ? 'visible' : 'hidden'}>
      <View style={styles.page}>
        <Boundary place={`${id} tab`}>
          <Page id={id} navigator={navigator} />
        </Boundary>
      </View>
    </Activity>
  ));
}

function Page({ id, navigator }: { id: string; navigator: Navigator }) {
  const Drawn = usePage(id);
  if (Drawn) return <Drawn navigator={navigator} />;
  return (
    <SceneContainer>
      <PendingPart />
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ page: StyleSheet.absoluteFill });

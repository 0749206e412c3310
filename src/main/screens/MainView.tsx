import { startTransition, useDeferredValue, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { startWithTab } from '@/core/mainScreen/mainTabs';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import type { Navigator, ScreenProps } from '@/platform/navigator/types';
import { ConnectingNotice } from '../components/ConnectingNotice';
import { Layers, Strips } from '../components/Layers';
import { MainTabBar } from '../components/MainTabBar';
import { TabMarquee } from '../components/TabMarquee';
import { TabPages } from '../components/TabPages';
import { firstSteps, type StartStep, startSteps } from '../startSteps';

/** Answers how to end what the steps have begun. */
function take(steps: readonly StartStep[], navigator: Navigator) {
  const screen = new MainScreen(navigator);
  for (const step of steps) quietly(() => step(screen));
  return () => screen.close();
}

/** The main screen: the tabs with the layers above them. */
export default function MainView({ navigator, routerData }: ScreenProps<'views.MainView'>) {
  useScreenView('MainView');
  useScreenTracking('MainView');
  useState(() => startWithTab(Number(routerData) || 0));

  // The bar stands at once. The page is drawn in pieces, between which a slow phone answers, and the rest comes after it.
  const isOpen = useDeferredValue(true, false);
  const [hasBegun, setBegun] = useState(false);
  useEffect(() => take(firstSteps, navigator), [navigator]);
  useEffect(() => {
    if (!isOpen) return;
    startTransition(() => setBegun(true));
    return take(startSteps, navigator);
  }, [navigator, isOpen]);

  return (
    <View style={styles.screen}>
      <View style={styles.pages}>{isOpen && <TabPages navigator={navigator} />}</View>
      {hasBegun && <Strips navigator={navigator} />}
      <ConnectingNotice />
      <TabMarquee navigator={navigator} />
      <MainTabBar />
      {hasBegun && <Layers navigator={navigator} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, ...getTheme().scene },
  pages: { flex: 1 },
});

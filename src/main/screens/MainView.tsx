import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { startWithTab } from '@/core/mainScreen/mainTabs';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import type { ScreenProps } from '@/platform/navigator/types';
import { ConnectingNotice } from '../components/ConnectingNotice';
import { Layers, Strips } from '../components/Layers';
import { MainTabBar } from '../components/MainTabBar';
import { TabMarquee } from '../components/TabMarquee';
import { TabPages } from '../components/TabPages';
import { startSteps } from '../startSteps';

/** Where a signed-in member is at home: the main tabs with what lies above them. */
export default function MainView({ navigator, routerData }: ScreenProps<'views.MainView'>) {
  useScreenView('MainView');
  useScreenTracking('MainView');
  useState(() => startWithTab(Number(routerData) || 0));

  useEffect(() => {
    const screen = new MainScreen(navigator);
    for (const step of startSteps) quietly(() => step(screen));
    return () => screen.close();
  }, [navigator]);

  return (
    <View style={styles.screen}>
      <View style={styles.pages}>
        <TabPages navigator={navigator} />
      </View>
      <Strips navigator={navigator} />
      <ConnectingNotice />
      <TabMarquee navigator={navigator} />
      <MainTabBar />
      <Layers navigator={navigator} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, ...getTheme().scene },
  pages: { flex: 1 },
});

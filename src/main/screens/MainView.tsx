import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import type { ScreenProps } from '@/platform/navigator/types';
import { CampaignBar } from '../components/CampaignBar';
import { ChangedTerms } from '../components/ChangedTerms';
import { ConnectingNotice } from '../components/ConnectingNotice';
import { MainTabBar } from '../components/MainTabBar';
import { SearchLayer } from '../components/SearchLayer';
import { TabPages } from '../components/TabPages';
import { MainScreen } from '../MainScreen';
import { startWithTab } from '../mainTabs';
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
        <View style={styles.pages}>
          <TabPages navigator={navigator} />
        </View>
        <CampaignBar navigator={navigator} />
      </View>
      <ConnectingNotice />
      <MainTabBar />
      <SearchLayer navigator={navigator} />
      <ChangedTerms navigator={navigator} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, ...getTheme().scene },
  pages: { flex: 1 },
});

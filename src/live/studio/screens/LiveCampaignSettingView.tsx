/*
 * Lists the campaigns as radio buttons and reports each choice to the opener at once, without a
 * button to confirm. The page stays open, so the host can still change the choice or read about an
 * event.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { RadioCampaign } from '@/api/routes/sideServices';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { CampaignBanner } from '../components/CampaignBanner';

export default function LiveCampaignSettingView({
  navigator,
  items,
  radioCampaign,
  setRadioCampaign,
}: ScreenProps<'views.LiveCampaignSettingView'>) {
  useScreenTracking('LiveCampaignSettingView');
  // The opener's value is only the start: the page keeps its own copy to move the mark.
  const [chosen, setChosen] = useState(radioCampaign);
  function choose(campaign: RadioCampaign) {
    setRadioCampaign(campaign);
    setChosen(campaign);
  }
  // `name_id` alone decides the mark, while the keys include the category, so an event listed
  // under two categories is marked in both.
  return (
    <SceneContainer>
      <ScrollView role="radiogroup" contentContainerStyle={styles.page}>
        {items.map(({ event, category }) => (
          <CampaignBanner
            key={`${category} ${event.name_id}`}
            campaign={event}
            isChosen={event.name_id === chosen?.name_id}
            onPress={() => choose(event)}
            openPage={(url) => navigator.push({ screen: 'views.BrowserView', passProps: { url } })}
          />
        ))}
      </ScrollView>
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({ page: { gap: space.m, padding: space.l } });

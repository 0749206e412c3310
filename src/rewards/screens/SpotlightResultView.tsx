/*
 * Puts the spotlight report into a scrolling page and hands it the navigator and the tracking
 * callback; it holds no state of its own.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { SpotlightBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { SpotlightReport } from '../components/SpotlightReport';

/** The report of the last spotlight on a page of its own. */
export default function SpotlightResultView({
  navigator,
}: ScreenProps<'views.SpotlightResultView'>) {
  // The events go out under the name 'SpotlightPanel', not under the name of this view. Changing
  // the string would split them from others recorded under that name.
  const { spotlightEvent } = useScreenTracking('SpotlightPanel');
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <SpotlightReport
          source={SpotlightBtn.ReportBuy}
          navigator={navigator}
          report={spotlightEvent}
        />
      </ScrollView>
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ page: { padding: getTheme().space.l } });

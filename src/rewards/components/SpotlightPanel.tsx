/*
 * Shows one sheet with three contents: the offer, the countdown or the report. The status comes
 * from the moment of opening, but an offer turns into the countdown if the spotlight proves to be
 * active. Opening an offer renews the spotlight's state and reports the offer, while closing
 * clears the shared panel state that keeps the sheet on screen.
 */
import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getIsSpotlightActive } from '@/core/session/spotlight';
import { getTheme } from '@/core/Theme';
import { Feature } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { tellSpotlightOffered } from '@/purchase/products';
import { ImageAssets } from '@/ui/images';
import { SlideUpSheet } from '@/ui/panel/SlideUpSheet';
import { textStyles } from '@/ui/textStyles';
import { renewSpotlight, type SpotlightStatus } from '../state/spotlight';
import { spotlightPanel } from '../state/spotlightPanel';
import { SpotlightCountdownView } from './SpotlightCountdownView';
import { SpotlightPendingView } from './SpotlightPendingView';
import { SpotlightReport } from './SpotlightReport';

interface SpotlightPanelProps {
  /** The status when it was opened. */
  status: SpotlightStatus;
  source: string;
  navigator: Navigator;
}

/**
 * The keys must match the values of `SpotlightStatus`, since the title is looked up by status.
 */
const titles = {
  PendingPurchase: Strings.spotlight_pending_purchase_panel_title,
  Spotlighting: Strings.spotlighting_panel_title,
  Completed: Strings.spotlight_result_panel_title,
};

const Title = ({ status }: { status: SpotlightStatus }) => (
  <View style={styles.title}>
    {status === 'Spotlighting' && (
      <Image source={ImageAssets.icon_fill_spotlight} style={styles.lamp} />
    )}
    <Text role="heading" style={[textStyles.title, styles.words]}>
      {titles[status]}
    </Text>
  </View>
);

/** The sheet about the member's spotlight. */
export function SpotlightPanel({ status, source, navigator }: SpotlightPanelProps) {
  const { spotlightEvent } = useScreenTracking('SpotlightPanel');
  // The result isn't needed. The hook lets a change of the user render the sheet again, so the
  // check below is repeated.
  useUser();
  // One that runs already, perhaps bought on another phone, is not sold again.
  const isFound = status === 'PendingPurchase' && getIsSpotlightActive();
  // Only an offer is replaced: 'PendingPurchase' becomes 'Spotlighting' when one is active, but
  // 'Completed' stays, so a report can be read while another spotlight runs.
  const shown = isFound ? 'Spotlighting' : status;

  // An effect event reads the current `shown` and `source` without making them dependencies of the
  // effect.
  const look = useEffectEvent(() => {
    if (shown !== 'PendingPurchase') return;
    void renewSpotlight();
    void tellSpotlightOffered({ btnName: source, btnFeature: Feature.Spotlight });
  });
  // Runs once per mount. A later switch to the countdown or back doesn't report the offer again.
  useEffect(() => look(), []);

  function close() {
    spotlightPanel.set(undefined);
    // The service forgets it once its report was read.
    if (shown === 'Completed') void renewSpotlight();
  }
  // Both views that contain a buy button take this same object, so their purchases carry the
  // source that opened the sheet.
  const offer = { source, navigator, report: spotlightEvent };
  return (
    <SlideUpSheet close={close} titleComponent={<Title status={shown} />}>
      {shown === 'PendingPurchase' && <SpotlightPendingView {...offer} />}
      {shown === 'Spotlighting' && <SpotlightCountdownView />}
      {shown === 'Completed' && <SpotlightReport {...offer} />}
    </SlideUpSheet>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: getTheme().space.s },
  lamp: { width: 24, height: 24 },
  words: { flexShrink: 1, textAlign: 'center' },
});

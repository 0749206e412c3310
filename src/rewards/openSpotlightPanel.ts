import { SpotlightBtn } from '@/core/tracking/ButtonNames';
import { getCurrentStatus } from './state/spotlight';
import { spotlightPanel } from './state/spotlightPanel';

/**
 * Offers the spotlight; `source` is the button that has led there. The button of the news of its end
 * opens the report.
 */
export const openSpotlightPanel = (source: string) =>
  spotlightPanel.set({
    status: source === SpotlightBtn.ReportBuy ? 'Completed' : getCurrentStatus(),
    source,
  });

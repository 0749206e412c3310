import { SpotlightBtn } from '@/core/tracking/ButtonNames';
import { getCurrentStatus } from './state/spotlight';
import { spotlightPanel } from './state/spotlightPanel';

/**
 * Offers the spotlight; `source` is the button that has led there. Whoever has pressed the news of its end wants to see
 * what it brought.
 */
export const openSpotlightPanel = (source: string) =>
  spotlightPanel.set({
    status: source === SpotlightBtn.ReportBuy ? 'Completed' : getCurrentStatus(),
    source,
  });

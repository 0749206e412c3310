import { alert } from '../alerts';
import { record } from '../recorder';
import type { InterstitialAds } from './types';

const ready = new Set<string>();

export const interstitialAds: InterstitialAds = {
  prepareAds(unitIds) {
    record('ads', 'prepareAds', unitIds);
    for (const unitId of unitIds) ready.add(unitId);
  },
  show(unitId) {
    record('ads', 'show', unitId);
    if (ready.has(unitId)) alert('Advertisement', unitId, [{ text: 'Close' }]);
  },
};

export const getConsentInformation = async (): Promise<boolean> => true;

import type { Navigator } from '@/platform/navigator/types';
import { SpotlightLight } from './components/SpotlightLight';
import { SpotlightPanel } from './components/SpotlightPanel';
import { spotlightPanel } from './state/spotlightPanel';

/** The spotlight over the tabs: what it offers, how long it runs and what it brought, and the moment when it goes on. */
export default function SpotlightLayer({ navigator }: { navigator: Navigator }) {
  const shown = spotlightPanel.use();
  if (!shown) return null;
  return shown === 'light' ? (
    <SpotlightLight navigator={navigator} />
  ) : (
    <SpotlightPanel {...shown} navigator={navigator} />
  );
}

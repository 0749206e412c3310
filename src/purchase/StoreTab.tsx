import type { Navigator } from '@/platform/navigator/types';
import StoreView from './store/screens/StoreView';

/** The store as a page of the main screen. */
export default function StoreTab({ navigator }: { navigator: Navigator }) {
  return <StoreView isTab navigator={navigator} />;
}

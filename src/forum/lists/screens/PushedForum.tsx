import type { Navigator } from '@/platform/navigator/types';
import ForumListView from '../ForumListView';

/** The forum for members whose tab bar lacks it. */
export default function PushedForum({ navigator }: { navigator: Navigator }) {
  return <ForumListView navigator={navigator} isPushed />;
}

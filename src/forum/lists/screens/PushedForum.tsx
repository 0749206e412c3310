import type { Navigator } from '@/platform/navigator/types';
import ForumListView from '../ForumListView';

/** The forum for members who have no tab of it in view. */
export default function PushedForum({ navigator }: { navigator: Navigator }) {
  return <ForumListView navigator={navigator} isPushed />;
}

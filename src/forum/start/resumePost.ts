import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { nextLeftPost } from '../composer/leftPosts';
import { openComposer } from '../openComposer';

/** Opens the composer again where the system has ended the app above it, such as behind the camera. */
export const resumePost: Occasion = async ({ navigator }) => {
  const left = await nextLeftPost();
  if (!left || !isMemberFree()) return false;
  await openComposer(navigator, {
    post: left.post,
    onPublished: (post) => navigator.push({ screen: 'views.ForumDetailView', passProps: { post } }),
  });
  return true;
};

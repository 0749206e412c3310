import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { nextLeftPost } from '../composer/leftPosts';
import { openComposer } from '../openComposer';

/** Opens the composer again where the system has ended the app above it, such as behind the camera. */
export const resumePost: Occasion = async ({ navigator }) => {
  const unsaved = await nextLeftPost();
  if (!unsaved || !isMemberFree()) return false;
  await openComposer(navigator, {
    post: unsaved.post,
    onPublished: (post) => navigator.push({ screen: 'views.ForumDetailView', passProps: { post } }),
  });
  return true;
};

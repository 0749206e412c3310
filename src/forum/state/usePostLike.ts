import { ApiClient } from '@/api/ApiClient';
import { sendOnce } from '@/core/sendOnce';
import type { ArticleJson } from '@/models/ArticleJson';
import { useOptimistic } from '@/ui/useOptimistic';
import { ForumUpdateStore } from './ForumUpdateStore';

/** The change of the count: 1, 0 or -1. */
const added = (post: ArticleJson, isLiked: boolean) =>
  Number(isLiked) - Number(post.liked ?? false);

async function like(post: ArticleJson, liked: boolean) {
  const client = ApiClient.sharedInstance();
  function show() {
    // Others may have changed it meanwhile.
    const now = ForumUpdateStore.newest(post);
    const likes_count = (now.likes_count ?? 0) + added(now, liked);
    ForumUpdateStore.addUpdateForum({ ...now, liked, likes_count });
  }
  await sendOnce(liked ? client.likeArticle : client.unlikeArticle, [post.id], { arrive: show });
  show();
}

/** The like of a post and its count. They change at once, and back when the service refuses. */
export function usePostLike(post: ArticleJson) {
  const { shown, isSaving, change } = useOptimistic(post.liked ?? false, (liked) =>
    like(post, liked),
  );
  return {
    isLiked: shown,
    count: (post.likes_count ?? 0) + added(post, shown),
    isSaving,
    change,
  };
}

/*
 * Checks the sentence that a notification shows for each event, from server JSON through
 * `ModelMapper` to `getMessage`. The English strings and a session member must be set first,
 * because the sentences come from `Strings` and some events pass over the session member.
 */
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { ModelMapper } from './ModelMapper';
import { Notification } from './Notification';
import { User } from './User';

const ada = { id: 1, name: 'Ada' };
const ben = { id: 2, name: 'Ben' };
const { TypeV2 } = Notification;

beforeAll(async () => {
  await loadStrings('en');
  session.user = ModelMapper({ id: '1' }, User) ?? undefined;
});

/**
 * Ada is the session member and stands first among the commenters, so the auto-follow and present
 * cases must pass over her to name Ben.
 */
const commented = { latest_comment: { message: 'Hi', user: ben }, recent_commenters: [ada, ben] };

test.each([
  [TypeV2.FollowNewArticle, { author: ada }, 'Ada published a new post'],
  [TypeV2.ArticleNewLike, { recent_likers: [ben, ada], number_of_likes: 2 }, 'Ben liked your post'],
  [
    TypeV2.ArticleNewLike,
    { recent_likers: [ben, ada], number_of_likes: 3 },
    'Ben and 2 others liked your post',
  ],
  [
    TypeV2.ArticleNewComment,
    { ...commented, number_of_comments: 1 },
    'Ben also commented on the post: "Hi"',
  ],
  [
    TypeV2.ArticleNewComment,
    { ...commented, number_of_comments: 2 },
    'Ben and 1 others commented on the post: "Hi"',
  ],
  [
    TypeV2.ArticleAutoFollowNewComment,
    { ...commented, number_of_comments: 2 },
    'Ben and 1 others commented on the post: "Hi"',
  ],
  [
    TypeV2.ArticleNewPresentComment,
    { ...commented, number_of_comments: 1 },
    'Ben send a present on your post',
  ],
  ['friend', undefined, 'Null'],
])('%s says "%3$s"', (event, payload, text) => {
  expect(ModelMapper({ event, payload }, Notification)?.getMessage()).toBe(text);
});

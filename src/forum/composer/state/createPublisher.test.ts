import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { HOUR } from '@/core/time/units';
import type { ArticleJson } from '@/models/ArticleJson';
import { User } from '@/models/User';
import { Unreached } from '@/platform/SpokenError';
import { createPublisher } from './createPublisher';
import { draftOf } from './Draft';

const client = ApiClient.sharedInstance();
const tell = () => {};
const settle = () => new Promise((done) => setTimeout(done));

/** The member's posts at the service, the newest first. */
let posts: (ArticleJson & { public?: boolean; category?: number })[];
/** The fate of the next requests; later ones get through. */
let line: ('lost' | 'cut' | 'refused' | 'open')[];
let ids = 0;

async function travel<T>(act: () => T): Promise<T> {
  const fate = line.shift() ?? 'open';
  if (fate === 'refused') throw new ServerError({ message: 'Not now' });
  const answer = fate === 'cut' ? undefined : act();
  if (fate !== 'open') throw new Unreached();
  return answer as T;
}
const publishedAt = (time: number, fields: object) => {
  ids += 1;
  const post = { id: ids, created_at: new Date(time).toISOString(), ...fields };
  posts.unshift(post);
  return post;
};
jest
  .spyOn(client, 'createArticle')
  .mockImplementation((fields) => travel(() => publishedAt(Date.now(), fields)));
jest
  .spyOn(client, 'fetchProfessionsArticles')
  .mockImplementation(() => travel(() => posts.slice(0, 1)));
jest.spyOn(client, 'deleteArticle').mockImplementation((id) =>
  travel(() => {
    posts = posts.filter((post) => post.id !== id);
  }),
);

beforeEach(() => {
  session.user = Object.assign(new User(), { id: 1 });
  posts = [];
  line = [];
});

const draft = { ...draftOf(), title: 'Good night' };

it('finds a post whose answer was lost, at once or when the member tries again', async () => {
  line = ['lost'];
  expect(await createPublisher({}).publish(draft, true, tell)).toBe(posts[0]);

  const { publish } = createPublisher({});
  line = ['lost', 'cut'];
  await expect(publish(draft, true, tell)).rejects.toThrow(Unreached);
  expect(await publish(draft, true, tell)).toBe(posts[0]);
  expect(posts).toHaveLength(2);
});

it('takes no earlier post with the same words for one that has not arrived', async () => {
  publishedAt(Date.now() - HOUR / 2, { title: draft.title });
  const { publish } = createPublisher({});
  line = ['cut'];
  await expect(publish(draft, true, tell)).rejects.toThrow(Unreached);
  await publish(draft, true, tell);
  expect(posts).toHaveLength(2);
});

it.each([
  ['made private', draft, false, { public: false }],
  [
    'changed',
    { ...draft, title: 'Good day', isSexual: true },
    true,
    { title: 'Good day', category: 1 },
  ],
])('leaves nothing of a lost post that is then %s', async (_, next, isPublic, expected) => {
  const { publish } = createPublisher({});
  line = ['lost', 'cut'];
  await expect(publish(draft, true, tell)).rejects.toThrow(Unreached);
  // Even when the old one can't be taken back at first.
  line = ['open', 'cut'];
  await expect(publish(next, isPublic, tell)).rejects.toThrow(Unreached);
  await publish(next, isPublic, tell);
  expect(posts).toEqual([expect.objectContaining(expected)]);
});

it('takes back what has arrived when the member gives the post up', async () => {
  const { publish, discard } = createPublisher({});
  line = ['lost', 'cut', 'cut'];
  await expect(publish(draft, true, tell)).rejects.toThrow(Unreached);
  discard();
  await settle();
  expect(posts).toHaveLength(1);
  dispatchEvent(new Event('online'));
  await settle();
  expect(posts).toEqual([]);
});

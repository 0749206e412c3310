import { ApiClient } from '@/api/ApiClient';
import type { CommentJson } from '@/api/routes/forum';
import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { MINUTE } from '@/core/time/units';
import { User } from '@/models/User';
import { ForumUpdateStore } from '../../ForumUpdateStore';
import { createDiscussion } from './createDiscussion';

jest.mock('@/core/tracking/reportEvent');
const client = ApiClient.sharedInstance();
const ME = 7;
const POST = 1;

/** The service's comments. One whose answer is lost is stored all the same. */
let held: CommentJson[];
let answers: ('taken' | 'refused' | 'lost' | 'cut')[];
const write = (message?: string, present?: CommentJson['present'], at = Date.now()) => {
  const created_at = new Date(at).toISOString();
  const user = { id: ME, name: 'Me' };
  const comment: CommentJson = { id: held.length + 1, message, present, user, created_at };
  held.push(comment);
  return comment;
};

const fetchPost = jest.spyOn(client, 'fetchArticleById').mockImplementation(async () => ({
  id: POST,
  comments_count: held.length,
}));
const fetchComments = jest
  .spyOn(client, 'fetchComments')
  .mockImplementation(async (_, { offset = 0, limit = 0 }) => held.slice(offset, offset + limit));
const create = jest
  .spyOn(client, 'createComment')
  .mockImplementation(async (_, { message, present_name: name }) => {
    const answer = answers.shift() ?? 'taken';
    if (answer === 'refused') throw new ServerError({ message: 'Not now' });
    if (answer === 'cut') throw new Error('offline');
    const comment = write(message, name ? { name, catnip: 20 } : undefined);
    if (answer === 'lost') throw new Error('offline');
    return { ...comment, ...(name && { left_coins: 80 }) };
  });
jest.spyOn(client, 'deleteComment').mockImplementation(async (id) => {
  held = held.filter((comment) => comment.id !== Number(id));
});
jest.spyOn(client, 'fetchCoin').mockImplementation(async () => 80);

async function open(count: number) {
  held = [];
  for (let i = 0; i < count; i++) write(`${i + 1}`);
  answers = [];
  jest.clearAllMocks();
  session.user = Object.assign(new User(), { id: ME, coin: 100 });
  const discussion = createDiscussion(POST, { id: POST });
  await discussion.comments.start();
  return discussion;
}
const shown = ({ comments }: ReturnType<typeof createDiscussion>) =>
  comments.get().rows.map(({ message }) => message);
const post = () => ForumUpdateStore.newest({ id: POST });

it('shows a new comment last, also while those before it still come, each of them once', async () => {
  const discussion = await open(110);
  await discussion.create({ message: 'Nice' });
  expect(shown(discussion).slice(-2)).toEqual(['50', 'Nice']);
  await discussion.remove(3);
  await discussion.comments.more();
  expect(shown(discussion).slice(-2)).toEqual(['96', 'Nice']);
  await discussion.comments.more();
  expect(shown(discussion)).toEqual(held.map(({ message }) => message));
  expect(post().comments_count).toBe(110);
});

it('writes, and charges for, nothing twice when only the answer was lost', async () => {
  const discussion = await open(2);
  const rose = { message: 'Sent Rose', present_name: 'rose' };
  const offline = new Error('offline');
  answers = ['lost'];
  fetchComments.mockRejectedValueOnce(offline);
  await expect(discussion.create(rose)).rejects.toThrow('offline');
  await discussion.create(rose);
  await Promise.resolve();
  expect(create).toHaveBeenCalledTimes(1);
  expect(shown(discussion)).toEqual(['1', '2', 'Sent Rose']);

  // A refused comment is sent again, and so is a different one.
  answers = ['refused', 'lost'];
  await expect(discussion.create(rose)).rejects.toThrow('Not now');
  fetchComments.mockRejectedValueOnce(offline);
  await expect(discussion.create(rose)).rejects.toThrow('offline');
  await discussion.create({ message: 'Sent Rose' });
  expect(create).toHaveBeenCalledTimes(4);
});

it('takes no earlier comment with the same words for one that has not arrived', async () => {
  const discussion = await open(1);
  write('Nice', undefined, Date.now() - MINUTE);
  answers = ['cut'];
  await expect(discussion.create({ message: 'Nice' })).rejects.toThrow('offline');
  await discussion.create({ message: 'Nice' });
  expect(held.map(({ message }) => message)).toEqual(['1', 'Nice', 'Nice']);
});

it('counts comments and presents wherever the post is shown, and takes the balance from the service', async () => {
  const discussion = await open(1);
  await discussion.create({ message: 'Sent Rose', present_name: 'rose' });
  expect(post()).toMatchObject({ comments_count: 2, catnip: 20 });
  expect(session.user?.coin).toBe(80);
});

it('tells the lists of a post that it finds deleted', async () => {
  const gone = jest.fn();
  const { remove } = EventBus.addListener('PostDeleted', gone);
  fetchPost.mockRejectedValueOnce(new ServerError({ message: 'Gone' }));
  await open(1);
  expect(gone).toHaveBeenCalledWith(POST);
  remove();
});

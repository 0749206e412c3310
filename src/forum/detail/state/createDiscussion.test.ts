/*
 * Runs a discussion against a small service held in memory, and compares the rows shown and the
 * post's counts with what that service holds. Most of the cases are about requests whose answer
 * gets lost: the comment may have arrived or not, and must still be shown and counted once. The
 * fates pushed onto a line decide how the next requests end, and settling the open wishes lets the
 * late ones finish.
 */
import { ApiClient } from '@/api/ApiClient';
import type { CommentDraft, CommentJson } from '@/api/routes/forum';
import { ServerError } from '@/api/ServerError';
import { draftFor, keepDraft } from '@/core/drafts';
import { EventBus } from '@/core/EventBus';
import { openWishes } from '@/core/openWishes';
import { type Id, session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { User } from '@/models/User';
import { Unreached } from '@/platform/SpokenError';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
import { createDiscussion } from './createDiscussion';

jest.mock('@/core/tracking/reportEvent');
const client = ApiClient.sharedInstance();
const ME = 7;
const POST = 1;

/** The service's comments. */
let held: CommentJson[];
/**
 * The id is one above the number of comments held, so ids stay unique only while a test writes
 * before it removes.
 */
const write = (message?: string, present?: CommentJson['present']) => {
  const user = { id: ME, name: 'Me' };
  const comment: CommentJson = { id: held.length + 1, message, present, user };
  held.push(comment);
  return comment;
};

/**
 * The count is taken from the held comments at the time of the call, so renewing the post gives
 * the true number.
 */
const fetchPost = jest.spyOn(client, 'fetchArticleById').mockImplementation(async () => ({
  id: POST,
  comments_count: held.length,
}));
// Cuts pages by offset from the current list, so a removal moves all later comments up by one, as
// it matters in the first test.
jest
  .spyOn(client, 'fetchComments')
  .mockImplementation(async (_, { offset = 0, limit = 0 }) => held.slice(offset, offset + limit));
/**
 * A present costs the sender coins: the answer carries the balance of 80 that is left, against the
 * 100 each test starts with.
 */
const { line, operation } = keyedService(
  (_: Id, { message, present_name: name }: CommentDraft) => ({
    ...write(message, name ? { name, catnip: 20 } : undefined),
    ...(name && { left_coins: 80 }),
  }),
);
jest.spyOn(client, 'createComment').mockImplementation(operation as never);
jest.spyOn(client, 'editComment').mockImplementation(async (id, { message }) => {
  held = held.map((comment) => (comment.id === id ? { ...comment, message } : comment));
});
/**
 * Deletions have their own line, so a fate pushed there does not touch the writing of comments.
 */
const deletion = keyedService((id: Id) => {
  held = held.filter((comment) => comment.id !== id);
});
jest.spyOn(client, 'deleteComment').mockImplementation(deletion.operation as never);
jest.spyOn(client, 'fetchCoin').mockImplementation(async () => 80);

/**
 * Starts each test with a fresh service holding comments 1 to count, and returns once the first
 * load is done.
 */
async function open(count: number) {
  held = [];
  for (let i = 0; i < count; i++) write(`${i + 1}`);
  line.length = 0;
  // This forgets recorded calls but keeps the implementations, also a rejection queued before the
  // call, on which the last test relies.
  jest.clearAllMocks();
  session.user = Object.assign(new User(), { id: ME, coin: 100 });
  const discussion = createDiscussion(POST, { id: POST });
  await discussion.comments.start();
  return discussion;
}
const shown = ({ comments }: ReturnType<typeof createDiscussion>) =>
  comments.get().rows.map(({ message }) => message);
/**
 * Reads the shared store and not the discussion, so it sees what other places showing the post
 * would see.
 */
const post = () => ForumUpdateStore.newest({ id: POST });

it('shows a new comment last, also while those before it still come, each of them once', async () => {
  // Only the first 50 of 110 comments are loaded when the new one is written, so it stands after a
  // gap.
  const discussion = await open(110);
  await discussion.create({ message: 'Nice' });
  expect(shown(discussion).slice(-2)).toEqual(['50', 'Nice']);
  // Removing a loaded comment shifts the service's offsets. Comment 51 and those after it must
  // neither be skipped nor come twice, which the full comparison below shows.
  await discussion.remove(3);
  await discussion.comments.more();
  expect(shown(discussion).slice(-2)).toEqual(['96', 'Nice']);
  await discussion.comments.more();
  expect(shown(discussion)).toEqual(held.map(({ message }) => message));
  // 110 comments, one more written and one removed make 110 again.
  expect(post().comments_count).toBe(110);
});

const rose = { message: 'Sent Rose', present_name: 'rose' };

// Lost means that the comment was stored although the sender saw a failure; cut means that nothing
// was stored. Only a second text counts as a correction, while a present is always added.
it.each([
  ['its correction takes its place', 'lost', { message: 'Nice' }, ['1', 'Nice']],
  ['its correction is sent where nothing had arrived', 'cut', { message: 'Nice' }, ['1', 'Nice']],
  ['a present is another comment', 'lost', rose, ['1', 'Nise', 'Sent Rose']],
] as const)(
  'after a comment of which nobody knew whether it had arrived, %s',
  async (_, fate, next, expected) => {
    const discussion = await open(1);
    line.push(fate, 'cut');
    await expect(discussion.create({ message: 'Nise' })).rejects.toThrow(Unreached);
    await discussion.create(next);
    expect(held.map(({ message }) => message)).toEqual(expected);
    await openWishes.settle();
    // Sorted, because this test is about which comments are there and not about their order.
    expect(shown(discussion).sort()).toEqual(expected);
    expect(post().comments_count).toBe(expected.length);
  },
);

it('shows what others have written meanwhile above the own comment', async () => {
  const discussion = await open(1);
  // Brings the list to its end first. Only then is the own comment not early, and appending it
  // fetches the list again.
  await discussion.comments.more();
  // Written straight into the service, like a comment from another phone, so the discussion
  // doesn't know of it yet.
  write('2');
  await discussion.create({ message: 'Nice' });
  // The refetch after appending is not awaited by create, so the test gives it a turn of the event
  // loop.
  await new Promise((resolve) => setTimeout(resolve));
  expect(shown(discussion)).toEqual(['1', '2', 'Nice']);
});

it('shows a comment that has arrived after all, and leaves its words in no field', async () => {
  const discussion = await open(1);
  // The draft differs from the sent message by a space at its end and must be cleared all the
  // same.
  keepDraft(`post ${POST}`, 'Nice ');
  line.push('lost', 'cut');
  const arrive = jest.fn();
  await expect(discussion.create({ message: 'Nice' }, { arrive })).rejects.toThrow(Unreached);
  await openWishes.settle();
  expect(shown(discussion)).toEqual(['1', 'Nice']);
  expect(draftFor(`post ${POST}`)).toBe('');
  expect(arrive).toHaveBeenCalledTimes(1);
});

// The refetch shows the stored comment with id 2 before the second try. That try must then change
// this row, not add another one.
it.each([
  ['written', { message: 'Nise' }],
  ['corrected', { message: 'Nice' }],
])('counts a comment once that the list has shown before it was %s', async (_, next) => {
  const discussion = await open(1);
  line.push('lost', 'cut');
  await expect(discussion.create({ message: 'Nise' })).rejects.toThrow(Unreached);
  await discussion.comments.refetch();
  await discussion.create(next);
  expect(shown(discussion)).toEqual(['1', next.message]);
  await Promise.resolve();
  expect(post().comments_count).toBe(2);

  // The same for a deletion: the service has dropped the comment though the caller sees a failure,
  // and the count must go from 2 to 1 only once.
  deletion.line.push('lost', 'cut');
  await expect(discussion.remove(2)).rejects.toThrow(Unreached);
  await discussion.comments.refetch();
  await openWishes.settle();
  expect(shown(discussion)).toEqual(['1']);
  expect(post().comments_count).toBe(1);
});

it('counts comments and presents wherever the post is shown, and takes the balance from the service', async () => {
  const discussion = await open(1);
  // Sending the present must add one to the count, add its 20 catnip to the post and bring the
  // balance down from 100 to 80.
  await discussion.create({ message: 'Sent Rose', present_name: 'rose' });
  expect(post()).toMatchObject({ comments_count: 2, catnip: 20 });
  expect(session.user?.coin).toBe(80);
});

it('tells the lists of a post that it finds deleted', async () => {
  const gone = jest.fn();
  const { remove } = EventBus.addListener('PostDeleted', gone);
  // A server error is a refusal, unlike a lost connection, so loading the first page takes the
  // post for deleted.
  fetchPost.mockRejectedValueOnce(new ServerError({ message: 'Gone' }));
  await open(1);
  expect(gone).toHaveBeenCalledWith(POST);
  remove();
});

/*
 * Renders forum cards and checks what the member sees after a press, a refusal or a newly loaded
 * list. `show` puts the cards up, `tap` presses a button, `pass` lets time go by and `hearts`
 * reads the like buttons back. Each test takes post ids of its own, so that what
 * `ForumUpdateStore` has learned in one can't show in another.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import type { ArticleJson } from '@/models/ArticleJson';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { isOpen, pass, press, startPhone } from '@/ui/dialogs/testPhone';
import { ForumCard } from './ForumCard';
import { ForumUpdateStore } from './state/ForumUpdateStore';

jest.mock('@/core/tracking/reportEvent');
jest.mock('@/platform/alerts');
const client = ApiClient.sharedInstance();
const like = jest.spyOn(client, 'likeArticle');
const follow = jest.spyOn(client, 'followUser');

// jsdom has no layout: a line is this high, and 21 characters wide.
const LINE = 24;
// The height follows from the length of the text: 42 characters make 2 lines and 48, one more
// makes 3 lines and 72.
Range.prototype.getBoundingClientRect = function () {
  return { height: LINE * Math.ceil(this.toString().length / 21) } as DOMRect;
};
// Every element claims the height of one line, whatever it holds, so only the ranges tell how long
// a text is.
jest.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(LINE);
window.ResizeObserver = class {
  constructor(private readonly tell: (entries: { target: Element }[]) => void) {}
  /**
   * Reports an element as soon as it is observed, because jsdom would never do so. The entry has a
   * target but no sizes.
   */
  observe = (target: Element) => this.tell([{ target }]);
  unobserve() {}
  disconnect() {}
} as unknown as typeof ResizeObserver;

let navigator: Navigator;
const pressRow = jest.fn();
beforeEach(async () => {
  navigator = await startPhone();
  jest.clearAllMocks();
  // The yes to the age question outlasts the session's user; left over from an earlier run of a
  // test, it would let sensitive posts open unasked.
  await storage.remove('hasShowedConfirmAgeDialog');
  session.user = new User();
});

const post = (fields: Partial<ArticleJson>): ArticleJson => ({
  id: 1,
  title: 'Who is up?',
  likes_count: 9,
  user: { id: 5, name: 'Mia' },
  ...fields,
});
const show = (...posts: ArticleJson[]) =>
  render(
    posts.map((one, place) => (
      <ForumCard
        // biome-ignore lint/suspicious/noArrayIndexKey: the same post may stand there twice
        key={place}
        post={one}
        navigator={navigator}
        pressRow={pressRow}
        showFollowButton
      />
    )),
  );
/**
 * One entry for each like button, in the order of the cards: the digits of its text and whether it
 * is pressed, such as "10 true".
 */
const hearts = () =>
  screen
    .getAllByRole('button', { name: /^Like/ })
    .map(
      (heart) => `${heart.textContent?.replace(/\D/g, '')} ${heart.getAttribute('aria-pressed')}`,
    );
/**
 * The name need only begin this way, so 'Follow' would find 'Following' too; `place` picks one of
 * the matches.
 */
const tap = (name: string, place = 0) =>
  fireEvent.click(
    screen.getAllByRole('button', { name: RegExp(`^${name}`) })[place] as HTMLElement,
  );

it('likes at once, with one request, and takes it back when the service refuses', async () => {
  // Both ends of the promise are kept out here, so that the test decides when and how the service
  // answers.
  let answer = { accept: () => {}, refuse: () => {} };
  like.mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        const refuse = () => reject(new ServerError({ message: 'Not now' }));
        answer = { accept: () => resolve({}), refuse };
      }),
  );
  const listed = post({ id: 11 });
  show(listed, { ...listed });
  tap('Like');
  tap('Like');
  // While the request is under way only the pressed card shows the like, though both have post 11.
  // The second tap has neither sent a request nor taken the like back.
  expect(hearts()).toEqual(['10 true', '9 false']);
  expect(like).toHaveBeenCalledTimes(1);
  answer.refuse();
  await pass(0);
  expect(hearts()).toEqual(['9 false', '9 false']);

  // A list requested before the like must not undo it; one requested later counts.
  tap('Like');
  let deliver = (_: ArticleJson[]) => {};
  const before = ForumUpdateStore.load(
    () =>
      new Promise((resolve) => {
        deliver = resolve;
      }),
  );
  answer.accept();
  await pass(0);
  deliver([listed]);
  await act(() => before);
  expect(hearts()).toEqual(['10 true', '10 true']);
  // 24 can't come from counting on from 9 or 10, so it must be the service's own number.
  const now = post({ id: 11, liked: true, likes_count: 24 });
  // Here the posts come under `data`, elsewhere as a bare array; `load` has to accept both.
  await act(() => ForumUpdateStore.load(async () => ({ data: [now] })));
  expect(hearts()).toEqual(['24 true', '24 true']);
});

it('says the same in every list that has the post', async () => {
  const listed = post({ id: 18 });
  await ForumUpdateStore.load(async () => [listed]);
  show(listed);
  // The card is already on the screen, so the load runs in `act` to have the change rendered
  // before the check.
  await act(() => ForumUpdateStore.load(async () => [{ ...listed, likes_count: 24 }]));
  expect(hearts()).toEqual(['24 false']);
});

it('shows a post of which the service says next to nothing', async () => {
  // These are null and not missing, so defaults that stand in for undefined don't apply; the likes
  // still have to read 0.
  const fields = { user: null, tag_names: null, voice: null, likes_count: null, created_at: null };
  const answer = await ForumUpdateStore.load(async () => [
    { id: 19, title: 'Only words', ...fields } as unknown as ArticleJson,
  ]);
  // `load` may give back the posts themselves or an object that has them in `rows`.
  show(...('rows' in answer ? answer.rows : answer));
  expect(screen.getByText('Only words')).toBeTruthy();
  expect(hearts()).toEqual(['0 false']);
});

it('follows an author on all their posts, once the service has agreed', async () => {
  show(post({ id: 12 }), post({ id: 13 }));
  follow.mockRejectedValueOnce(new Error('offline'));
  tap('Follow');
  await pass(0);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(screen.getAllByText('Follow')).toHaveLength(2);
  // Only the first card is pressed again, yet both must change, since both posts have the author
  // 5.
  follow.mockResolvedValue(undefined as never);
  tap('Follow');
  await pass(0);
  expect(screen.getAllByText('Following')).toHaveLength(2);
});

it('asks for the age before anything sensitive opens, and never again after a yes', async () => {
  show(post({ id: 14, category: 1 }), post({ id: 15, category: 1, title: 'Who else?' }));
  const question = 'By entering this page, I recognize that I am 18 years or above.';
  fireEvent.click(screen.getByText('Who is up?'));
  await pass(1_000);
  expect(isOpen(question)).toBe(true);
  press('Leave');
  await pass(1_000);
  // The comment button has to ask as well: 'Leave' closed the question without a yes that could
  // count for later.
  tap('Comment');
  await pass(1_000);
  expect(pressRow).not.toHaveBeenCalled();
  // The yes carries out the action that waited for it. It ends in `pressRow`, because no
  // `pressComment` was given.
  press('I am over 18');
  await pass(1_000);
  expect(pressRow).toHaveBeenCalledTimes(1);

  // A fresh user object proves that the yes is not kept in the session's user.
  session.user = new User();
  fireEvent.click(screen.getByText('Who else?'));
  await pass(1_000);
  expect([isOpen(question), pressRow.mock.calls.length]).toEqual([false, 2]);
});

it('shows three lines of a long text, and that there is more', async () => {
  // 21 characters with the space at its end, just one line of the layout above. Three of them fit,
  // the fourth is too much.
  const line = 'Twenty letters here. ';
  show(post({ id: 16, title: line.repeat(3) }), post({ id: 17, title: line.repeat(4) }));
  await pass(100);
  // The marker's parent holds the shortened text, two full lines and the start of a third.
  // `others` is empty because the text of three lines needs no marker.
  const [marker, ...others] = screen.getAllByText('...more');
  expect(marker?.parentElement?.textContent).toBe(`${line}${line}Twenty...more`);
  expect(others).toEqual([]);
});

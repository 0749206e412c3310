import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { openWishes } from '@/core/openWishes';
import { forgetSession } from '@/core/session/forget';
import { keyedService } from '@/core/testing/keyedService';
import { loadStrings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import * as blobs from '@/platform/files/blobs';
import { Unreached } from '@/platform/SpokenError';
import { leavePost, takeLeftPost } from '../leftPosts';
import { createPublisher, type Publisher } from './createPublisher';
import { draftOf } from './Draft';

const client = ApiClient.sharedInstance();

/** The member's posts at the service. */
let posts: (ArticleJson & { public?: boolean; category?: number })[];
let ids = 0;
function write(fields: object) {
  ids += 1;
  posts.push({ id: ids, ...fields });
  return { id: ids };
}
const { line, operation: create } = keyedService(write);
const remove = jest.fn(async (id: unknown) => {
  posts = posts.filter((post) => post.id !== id);
});
const { line: changes, operation: edit } = keyedService((id: unknown, fields: object) => {
  posts = posts.map((post) => (post.id === id ? { ...post, ...fields } : post));
});
const uploaded: (Blob | undefined)[] = [];
async function takeFile(address: string) {
  uploaded.push(blobs.keptBlob(address));
  return { id: uploaded.length };
}

function serve(app: typeof client) {
  jest.spyOn(app, 'createArticle').mockImplementation(create as never);
  jest.spyOn(app, 'editArticle').mockImplementation(edit as never);
  jest.spyOn(app, 'deleteArticle').mockImplementation(remove);
  jest
    .spyOn(app, 'fetchArticleById')
    .mockImplementation(async (id) => posts.find((post) => post.id === id) ?? { id: 0 });
  jest.spyOn(app, 'uploadForumPicture').mockImplementation(takeFile as never);
  jest
    .spyOn(app, 'uploadVoiceIntro')
    .mockImplementation(((name: string) => takeFile(`/documents/${name}`)) as never);
}
serve(client);

beforeAll(() => loadStrings('en'));
beforeEach(async () => {
  await forgetSession();
  posts = [];
  line.length = 0;
  uploaded.length = 0;
});

const words = { ...draftOf(), title: 'Good night' };
const written = () => {
  const publisher = createPublisher({ language: 1 });
  publisher.draft.set(words);
  return publisher;
};
/** One that was sent last, and of which nobody knows whether it has arrived. */
async function unanswered(fate: 'lost' | 'cut') {
  const publisher = written();
  line.push(fate, 'cut');
  await expect(publisher.publish(true)).rejects.toThrow(Unreached);
  return publisher;
}
const titles = () => posts.map(({ title }) => title);

/** The app is ended and started again. The device still has what it has kept, and the service knows the keys. */
async function restart(post?: ArticleJson): Promise<Publisher | undefined> {
  jest.resetModules();
  jest.doMock('@/platform/files/blobs', () => blobs);
  const later = await import('@/api/ApiClient');
  serve(later.ApiClient.sharedInstance());
  const { loadLeftPosts, takeLeftPost } = await import('../leftPosts');
  await loadLeftPosts();
  return takeLeftPost(post);
}

describe.each(['lost', 'cut'] as const)('after a post whose request was %s', (fate) => {
  it.each([
    ['sent again', words, true, { title: 'Good night', public: true }],
    ['sent in other words', { ...words, title: 'Good day' }, true, { title: 'Good day' }],
    ['sent with another kind', { ...words, isSexual: true }, true, { category: 1 }],
    ['made private', words, false, { public: false }],
  ])('there is only one when it is %s', async (_, next, isPublic, expected) => {
    const publisher = await unanswered(fate);
    // Another phone writes the same meanwhile.
    write({ title: 'Good night', public: true });
    publisher.draft.set(next);
    line.push('cut');
    await expect(publisher.publish(isPublic)).rejects.toThrow(Unreached);
    await publisher.publish(isPublic);
    const { id } = publisher.arrived.get() ?? {};
    expect(posts).toHaveLength(2);
    expect(posts.find((post) => post.id === id)).toMatchObject(expected);
  });

  it('nothing of it is left when it is discarded, and nothing else is deleted', async () => {
    const publisher = await unanswered(fate);
    const { id } = write({ title: 'Good night' });
    line.push('cut');
    await publisher.discard();
    await openWishes.settle();
    expect(posts).toEqual([{ id, title: 'Good night' }]);
    expect(await restart()).toBeUndefined();
  });

  it('nothing of it is left when the app is ended after it was discarded', async () => {
    const publisher = await unanswered(fate);
    line.push('cut');
    await publisher.discard();
    expect(await restart()).toBeUndefined();
    expect(posts).toEqual([]);
  });
});

it('deletes a post that arrived while the member was asked whether to give it up', async () => {
  const publisher = await unanswered('lost');
  await openWishes.settle();
  expect(titles()).toEqual(['Good night']);
  const gone = jest.fn();
  const { remove: forget } = EventBus.addListener('PostDeleted', gone);
  await publisher.discard();
  expect([posts, gone.mock.calls]).toEqual([[], [[publisher.arrived.get()?.id]]]);
  forget();
});

it('lets the member look and publish again where the service does not tell', async () => {
  const publisher = written();
  line.push('lost', 'refused');
  await expect(publisher.publish(true)).rejects.toThrow('look whether it has worked');
  await publisher.publish(true);
  expect(posts).toHaveLength(2);
});

it('closes a post that has arrived after all, unless the member has gone on writing', async () => {
  const first = await unanswered('lost');
  const second = await unanswered('lost');
  second.draft.set({ ...words, title: 'Good day' });
  await openWishes.settle();
  expect([first.arrived.get()?.id, second.arrived.get()]).toEqual([posts[0]?.id, undefined]);
  await second.publish(true);
  expect(titles()).toEqual(['Good night', 'Good day']);
});

it.each([
  ['', async (publisher: Publisher) => publisher],
  [', also after a new start', () => restart()],
])('leaves no public post where the member wanted a private one at last%s', async (_, goOn) => {
  const publisher = await unanswered('lost');
  line.push('cut');
  await expect(publisher.publish(false)).rejects.toThrow(Unreached);
  const later = await goOn(publisher);
  await openWishes.settle();
  expect(posts).toEqual([]);
  await later?.publish(true);
  expect(titles()).toEqual(['Good night']);
});

it('goes on with a post whose composer has gone by itself, but not with one that is over', async () => {
  const [open, discarded, sent] = [written(), written(), written()];
  await discarded.discard();
  const sending = sent.publish(true);
  for (const publisher of [discarded, sent, open, createPublisher()]) leavePost(publisher);
  await sending;
  expect([takeLeftPost(), takeLeftPost()]).toEqual([open, undefined]);
});

it('shows the next member nothing of what was being written at the logout', async () => {
  const publisher = written();
  await forgetSession();
  leavePost(publisher);
  expect(takeLeftPost()).toBeUndefined();
  expect(await restart()).toBeUndefined();
});

it('keeps a post with its files over an end of the app, until it is published', async () => {
  URL.createObjectURL = (file) => {
    const address = `blob:${(file as Blob).size}`;
    blobs.keepBlob(address, file as Blob);
    return address;
  };
  const files = { photo: new Blob(['A smile']), voice: new Blob(['A song']) };
  blobs.keepBlob('photo', files.photo);
  blobs.keepBlob('voice', files.voice);
  const publisher = written();
  publisher.draft.set({
    ...words,
    picture: 'photo',
    voice: { duration: 3, asset: { url: 'voice' } },
  });
  line.push('cut', 'cut');
  await expect(publisher.publish(true)).rejects.toThrow(Unreached);
  uploaded.length = 0;

  const later = await restart();
  expect(later?.draft.get()).toMatchObject({ title: 'Good night', voice: { duration: 3 } });
  await later?.publish(true);
  expect([titles(), uploaded]).toEqual([['Good night'], [files.voice, files.photo]]);
  expect(await restart()).toBeUndefined();
});

it('brings a change up again after an end of the app, unless it was saved', async () => {
  const post = write({ title: 'Good nite' });
  const publisher = createPublisher({ post: { ...post, title: 'Good nite' } });
  publisher.draft.set({ ...publisher.draft.get(), title: 'Good night' });
  changes.push('cut', 'cut', 'open', 'lost', 'cut');
  await expect(publisher.publish(true)).rejects.toThrow(Unreached);
  expect(await restart(post)).toMatchObject({ post: { title: 'Good nite' } });
  await expect(publisher.publish(true)).rejects.toThrow(Unreached);
  expect(await restart(post)).toBeUndefined();
});

it('knows a post again that had arrived before the app was ended', async () => {
  await unanswered('lost');
  expect(await restart()).toBeUndefined();
  expect(titles()).toEqual(['Good night']);
});

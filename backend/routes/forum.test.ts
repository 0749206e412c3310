/** @jest-environment node */
import { type Backend, startBackend } from '../server';

let backend: Backend;
// One backend serves all three-letter-named members and posts of the tests below, so what one test
// adds is still there in the next. Each test therefore makes or picks its own members and looks
// only at what belongs to them. Port 0 leaves the choice of a free port to the system, which is
// why requests are built from origin.
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => backend.close());

it('shows the picture of a paid post to its buyers, and charges them once', async () => {
  const { world, origin } = backend;
  const [author, reader] = world.members.all;
  const post = world.forum.posts.find(({ price }) => price > 0);
  if (!author || !reader || !post) throw new Error('The world is empty');
  const price = 30;
  // Fixing the author and the price makes the sums below certain: 50 coins less 30 leave 20. The
  // author must not be the reader, since nobody pays for a post of their own.
  Object.assign(post, { author, price });
  reader.coin = 50;

  const ask = async (path = '', method = 'GET') => {
    const reply = await fetch(`${origin}/api/articles/${post.id}${path}?token=${reader.token}`, {
      method,
    });
    return reply.json();
  };
  const { veiled } = world.files;
  expect(await ask()).toMatchObject({ locked: true, picture: { url: veiled.url } });
  const clear = { picture: { url: post.picture?.url } };
  expect(await ask('/purchase', 'POST')).toMatchObject({ ...clear, coin: 20 });
  // The reader is among the buyers by now, so the second purchase takes nothing and the balance
  // stays at 20.
  expect(await ask('/purchase', 'POST')).toMatchObject({ ...clear, coin: 20 });
  expect(await ask()).toMatchObject({ ...clear, locked: false, purchases_count: 1 });
});

it('keeps the voice of a post whose words an administrator changes', async () => {
  const { world, origin } = backend;
  const author = world.members.add({ name: 'Ann' });
  const { token } = world.members.add({ name: 'Ada', is_admin: true });
  const voice = world.files.addVoice(author, { type: 'audio/aac', bytes: Buffer.alloc(9000) });
  const post = world.forum.publish(author, { title: 'Rude', voice });
  // The voice belongs to Ann, so it is not among Ada's own files. It is kept because the post
  // already holds a voice with this id.
  const body = JSON.stringify({ token, title: 'Kind', voice_id: voice.id, picture_id: null });
  await fetch(`${origin}/api/articles/${post.id}`, { method: 'PUT', body });
  expect(post).toMatchObject({ title: 'Kind', voice });
});

it('reads on behind a post that was deleted meanwhile, and names nobody who is blocked', async () => {
  const { world, origin } = backend;
  const [reader, author, blocked] = ['Ann', 'Ben', 'Ivo'].map((name) =>
    world.members.add({ name }),
  );
  if (!reader || !author || !blocked) throw new Error('Nobody is there');
  const titles = ['first', 'second', 'third', 'fourth', 'fifth'];
  const posts = titles.map((title) =>
    world.forum.publish(author, { title, tag_names: ['pages'], language: 1 }),
  );
  // The blocked member likes each post as well, so the check in read fails if their name gets
  // through.
  for (const post of posts) for (const liker of [author, blocked]) world.forum.like(post, liker);
  world.relations.set('block', reader, blocked);
  const read = async (cursor = '') => {
    const query = new URLSearchParams({
      token: reader.token,
      tag_name: 'pages',
      limit: '2',
      cursor,
    });
    const reply = await fetch(`${origin}/api/articles/tagged?${query}`);
    const { data, meta } = await reply.json();
    for (const { recent_likers } of data)
      expect(recent_likers).toEqual([expect.objectContaining({ name: 'Ben' })]);
    return { titles: data.map(({ title }: { title: string }) => title), cursor: meta.cursor };
  };
  const first = await read();
  expect(first.titles).toEqual(['fifth', 'fourth']);
  // The fourth post ended the first page, and the cursor was made from it. The cursor carries that
  // post's time and id, so the next page can start behind it though it is gone.
  if (posts[3]) world.forum.delete(posts[3]);
  const second = await read(first.cursor);
  expect(second.titles).toEqual(['third', 'second']);
  expect(await read(second.cursor)).toMatchObject({ titles: ['first'] });
});

it('hands out the newest megaphone posts, however many there are, the last one last', async () => {
  const { world, origin } = backend;
  const { id, token } = world.members.add({ name: 'Ann', coin: 10_000 });
  const shout = async (title: string) => {
    const body = JSON.stringify({ token, title, favor_language: 1 });
    const reply = await fetch(`${origin}/api/megaphones`, { method: 'POST', body });
    return reply.json();
  };
  for (let i = 1; i <= 60; i++) await shout(`Number ${i}`);
  // This title has 51 characters, one more than allowed, and must be refused before any coins are
  // taken.
  expect(await shout('x'.repeat(51))).toHaveProperty('error');

  const reply = await fetch(
    `${origin}/api/megaphones/on_air?token=${token}&limit=50&offset=0&favor_language=1`,
  );
  const titles = (await reply.json()).map(({ title }: { title: string }) => title);
  // Of 60 calls the page holds the newest 50, numbers 11 to 60, turned round so that 60 stands
  // last.
  expect(titles.at(-1)).toBe('Number 60');
  expect(titles).toHaveLength(50);
  // 60 calls at 100 coins take 6000 of the 10,000, and the refused one takes nothing.
  expect(world.members.withId(id)?.coin).toBe(4000);
});

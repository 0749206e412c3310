/** @jest-environment node */
import { type Backend, startBackend } from '../server';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => backend.close());

it('shows the picture of a paid post to who has bought it, and charges them once', async () => {
  const { world, origin } = backend;
  const [author, reader] = world.members.all;
  const post = world.forum.posts.find(({ price }) => price > 0);
  if (!author || !reader || !post) throw new Error('The world is empty');
  const price = 30;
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
  expect(await ask('/purchase', 'POST')).toMatchObject({ ...clear, coin: 20 });
  expect(await ask()).toMatchObject({ ...clear, locked: false, purchases_count: 1 });
});

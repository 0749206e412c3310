import { deleteApp, initializeApp, setLogLevel } from 'firebase/app';
import { connectAuthEmulator, getAuth, signInWithCustomToken, signOut } from 'firebase/auth';
import { getDatabase, onValue, ref } from 'firebase/database';
import { type Backend, expect, test } from './journey';

const watcher = 103;

/** Whether each of some members is online, as another member's app sees it. */
async function watch(backend: Backend, ids: number[]) {
  setLogLevel('silent');
  const app = initializeApp({ apiKey: 'local' });
  const auth = getAuth(app);
  connectAuthEmulator(auth, backend.origin, { disableWarnings: true });
  const { token } = await backend.control<{ token: string }>('token', { id: watcher });
  await signInWithCustomToken(auth, token);
  const database = getDatabase(app, `${backend.origin}/?ns=member`);
  const online = new Map<number, boolean>();
  for (const id of ids) {
    onValue(ref(database, `users/${id}/online/in`), (value) => online.set(id, value.val()));
  }
  return {
    online: () => ids.map((id) => online.get(id)),
    async end() {
      await signOut(auth);
      await deleteApp(app);
    },
  };
}

test('members see each other come and go', async ({ backend, member }) => {
  const { online, end } = await watch(backend, [101, 102]);
  const ann = await member(101);
  const bob = await member(102);
  await expect.poll(online).toEqual([true, true]);

  await ann.close();
  await expect.poll(online).toEqual([false, true]);
  await bob.context().setOffline(true);
  await bob.context().close();
  await expect.poll(online).toEqual([false, false]);
  await end();
});

/*
 * Plays a restart by writing drafts straight into storage, then checks how `loadDrafts` merges
 * them with what was typed before it ran.
 */
import { storage } from '@/platform/storage';
import { Constants } from './Constants';
import { draftFor, keepDraft, loadDrafts } from './drafts';
import { forgetSession } from './session/forget';

it('brings back what was written before the app ended, but not over what is written now', async () => {
  const left = ['chat', 'post', 'hello'].map((key) => ({ key, text: `old ${key}` }));
  await storage.set(Constants.DRAFTS, JSON.stringify(left));
  keepDraft('chat', 'new');
  // An emptied draft is an entry too, so it wins over the stored "old post".
  keepDraft('post', '');
  await loadDrafts();
  expect(['chat', 'post', 'hello'].map(draftFor)).toEqual(['new', '', 'old hello']);

  await forgetSession();
  // Loading again shows that nothing comes back from storage either.
  await loadDrafts();
  expect(draftFor('hello')).toBe('');
});

import { createStore } from '@/core/createStore';
import { settings } from '@/core/settings';
import { isIOS } from '@/platform/os';
import { phoneStore } from '@/platform/store';

interface Redeemed {
  readonly star: boolean;
  readonly match: boolean;
  readonly plus: boolean;
  readonly introductory: boolean;
}

/** What the store account has used up, whoever is signed in. */
export const redeemed = createStore<Redeemed>({
  star: false,
  match: false,
  plus: false,
  introductory: false,
});

const matches = (ids: readonly string[], pattern: string) =>
  pattern !== '' && ids.some((id) => new RegExp(pattern, 'i').test(id));

/** When the store doesn't answer, what was last known holds. */
export async function readHistory(): Promise<void> {
  const ids = await phoneStore.history().catch(() => undefined);
  if (!ids) return;
  const { STAR_TRIAL_HISTORY, MATCH_TRIAL_HISTORY, TRIAL_HISTORY, INTRODUCTORY_HISTORY } = settings;
  if (isIOS) {
    const star = matches(ids, STAR_TRIAL_HISTORY);
    redeemed.set({ ...redeemed.get(), star, match: matches(ids, MATCH_TRIAL_HISTORY) });
    return;
  }
  // On Android one trial of any plan uses up all of them.
  const any = matches(ids, TRIAL_HISTORY);
  const introductory = matches(ids, INTRODUCTORY_HISTORY);
  redeemed.set({ star: any, match: any, plus: any, introductory });
}

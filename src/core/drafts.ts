import { Constants } from './Constants';
import { createStore } from './createStore';
import { createWaiting } from './createWaiting';
import { forgetAtLogout } from './session/forget';

/** What was written and not sent yet, by the place where it belongs. */
export const drafts = createStore<ReadonlyMap<string, string>>(new Map());
forgetAtLogout(() => drafts.set(new Map()));

export const draftFor = (place: string): string => drafts.get().get(place) ?? '';

const waiting = createWaiting<{ readonly key: string; readonly text: string }>(Constants.DRAFTS);

export function keepDraft(place: string, text: string): void {
  drafts.set(new Map(drafts.get()).set(place, text));
  void (text ? waiting.keep({ key: place, text }) : waiting.drop(place));
}

/** Brings back what was still unsent when the app ended. */
export async function loadDrafts(): Promise<void> {
  const kept = (await waiting.left()).map(({ key, text }) => [key, text] as const);
  drafts.set(new Map([...kept, ...drafts.get()]));
}

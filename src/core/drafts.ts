import { createStore } from './createStore';
import { forgetAtLogout } from './session/forget';

/** What was written and not sent yet, by the place where it belongs. */
export const drafts = createStore<ReadonlyMap<string, string>>(new Map());
forgetAtLogout(() => drafts.set(new Map()));

export const draftFor = (place: string): string => drafts.get().get(place) ?? '';
export const keepDraft = (place: string, text: string): void =>
  drafts.set(new Map(drafts.get()).set(place, text));

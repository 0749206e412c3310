import { forgetAtLogout } from './session/forget';

/** What was written and not sent yet, by the place where it belongs. */
const drafts = new Map<string, string>();
forgetAtLogout(() => drafts.clear());

export const draftFor = (place: string): string => drafts.get(place) ?? '';
export const keepDraft = (place: string, text: string) => void drafts.set(place, text);

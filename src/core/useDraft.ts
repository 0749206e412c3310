import { draftFor, drafts, keepDraft } from './drafts';

/** The text in a field for something to send. It is still there when the member comes back to it. */
export function useDraft(place: string) {
  const text = drafts.usePart(() => draftFor(place));
  return [text, (next: string) => keepDraft(place, next)] as const;
}

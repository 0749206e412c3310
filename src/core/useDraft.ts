import { useState } from 'react';
import { draftFor, keepDraft } from './drafts';

/** The text in a field for something to send. It is still there when the member comes back to it. */
export function useDraft(place: string) {
  const [text, setText] = useState(() => draftFor(place));
  function write(next: string) {
    keepDraft(place, next);
    setText(next);
  }
  return [text, write] as const;
}

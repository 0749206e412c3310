import { useState } from 'react';
import { forgetAtLogout } from './session/forget';

/** What was written and not sent yet, by the place where it belongs. */
const drafts = new Map<string, string>();
forgetAtLogout(() => drafts.clear());

/** The text in a field for something to send. It is still there when the member comes back to it. */
export function useDraft(place: string) {
  const [text, setText] = useState(() => drafts.get(place) ?? '');
  function write(next: string) {
    drafts.set(place, next);
    setText(next);
  }
  return [text, write] as const;
}

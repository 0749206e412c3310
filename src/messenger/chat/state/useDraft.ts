import { useState } from 'react';
import { forgetAtLogout } from '@/core/session/forget';
import type { ChatRoom } from './ChatRoom';

/** What was written and not sent yet, by conversation. */
const drafts = new Map<string, string>();
forgetAtLogout(() => drafts.clear());

/** The text in a conversation's field. It is still there when the member comes back to it. */
export function useDraft({ kind, id }: ChatRoom) {
  const room = `${kind} ${id}`;
  const [text, setText] = useState(() => drafts.get(room) ?? '');
  function write(next: string) {
    drafts.set(room, next);
    setText(next);
  }
  return [text, write] as const;
}

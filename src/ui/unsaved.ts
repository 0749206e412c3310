import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';

/** Runs `leave` when the member agrees. */
type Question = (leave: () => void) => void;

interface Writing {
  isUnsaved: () => boolean;
  ask: Question;
}

/** What is written on the open screens, the newest last. */
const writings: Writing[] = [];

const unsaved = () => writings.filter(({ isUnsaved }) => isUnsaved());

export const isWriting = () => unsaved().length > 0;

/** Asks for each screen that would lose something, the uppermost first. `go` runs when the member has agreed to all of it. */
export function askAboutUnsaved(go: () => void): void {
  const asked = unsaved();
  const next = () => {
    const last = asked.pop();
    if (last) last.ask(next);
    else go();
  };
  next();
}

export const askToDiscard: Question = (leave) =>
  alert(Strings.giveUpChange, '', [
    { text: Strings.discardChanges, style: 'destructive', onPress: leave },
    { text: Strings.continueEditing },
  ]);

/**
 * For a screen that would take along what the member has written. A link closes it only after the question, which is the
 * one that its own way back asks, if that does.
 */
export function useUnsaved(isUnsaved: () => boolean, ask = askToDiscard): void {
  const looksUnsaved = useEffectEvent(isUnsaved);
  const question = useEffectEvent(ask);
  useEffect(() => {
    const writing: Writing = {
      isUnsaved: () => looksUnsaved(),
      ask: (leave) => question(leave),
    };
    writings.push(writing);
    return () => void writings.splice(writings.indexOf(writing), 1);
  }, []);
}

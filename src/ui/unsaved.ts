import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';

/** Runs `leave` when the member agrees. */
type Question = (leave: () => void) => void;

interface Writing {
  isUnsaved: () => boolean;
  ask: Question;
}

/** The open screens with texts, the newest last. */
const writings: Writing[] = [];

const unsaved = () => writings.filter(({ isUnsaved }) => isUnsaved());

export const isWriting = () => unsaved().length > 0;

/** Asks for each screen that would lose something, from top to bottom. `go` runs when the member has agreed to all. */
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
 * For screens whose closing would lose a text. Links then ask first, with the same question as the screen's back
 * button, if it has one.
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

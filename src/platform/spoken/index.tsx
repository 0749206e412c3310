// How to write for screen readers. What comes up by itself is a `Status` or `StatusText`; `useHeard` says what others write;
// what has `readAsOne` is one stop. Buttons and cards are known by all the words in them: a label is for those without any,
// and `ui/Spoken` says what a sign or a colour means. What takes the place of another part, such as the next question, is a
// `NextPart` of `platform/readFrom`. What lies over a part of a screen is a `ModalView` of `platform/focus`, which holds
// readers and keys, and closes by `platform/backKey`; a row of equal things is `oneStop`, through which the arrow keys lead.
// Phones know fewer words than browsers: the linter names those that are lost, and a journey's `handset.stops()` tells what
// is read on both phones.
import { useEffect } from 'react';
import {
  type AccessibilityActionName,
  AccessibilityInfo,
  type Role,
  Text,
  View,
} from 'react-native';
import { isAndroid, isIOS } from '../os';
import type { StatusProps, StatusTextProps } from './types';

/** Makes a screen reader say something, after its current text or at once. */
export const say = (words: string, isUrgent = false): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: !isUrgent });

/**
 * For a picture, a bar or a few characters with a label, to be read as a whole. iPhones need this; on Android it would
 * separate the element from its button.
 */
export const readAsOne = { accessible: isIOS };

/** The actions of a screen reader on an element. iPhones offer them already, and would list them twice. */
export const readerActions = (...names: AccessibilityActionName[]) =>
  isAndroid ? names.map((name) => ({ name })) : undefined;

/** For containers of texts: Android would read them all at once, and iPhones have no such role. */
export const listRole: Role | undefined = undefined;

function useSaid(words: string, isUrgent?: boolean) {
  useEffect(() => {
    if (words) say(words, isUrgent);
  }, [words, isUrgent]);
}

/** Read by screen readers when it appears, and whenever its text changes. Android would skip buttons in it. */
export function Status({ words = '', isUrgent, ...props }: StatusProps) {
  useSaid([words].flat().filter(Boolean).join(', '), isUrgent);
  return <View {...props} />;
}

/**
 * A text that screen readers read when it appears or changes. Android's follow it themselves, an iPhone's must be told.
 */
export function StatusText({ isUrgent, ...props }: StatusTextProps) {
  useSaid(isIOS ? (props.children ?? '') : '', isUrgent);
  return <Text accessibilityLiveRegion={isUrgent ? 'assertive' : 'polite'} {...props} />;
}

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

/** A screen reader says it when it has come to the end of what it is saying, or else at once. */
export const say = (words: string, isUrgent = false): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: !isUrgent });

/**
 * For a picture, a bar or a few signs with a label: it is read in one. An iPhone has to be told so; Android would tear it out
 * of the button that it stands in.
 */
export const readAsOne = { accessible: isIOS };

/**
 * What a reader can do with a thing. An iPhone's knows it by itself, and would offer it a second time, by these names.
 */
export const readerActions = (...names: AccessibilityActionName[]) =>
  isAndroid ? names.map((name) => ({ name })) : undefined;

/** Of what holds a text a line: Android would read them all at once, and an iPhone has no word for it. */
export const listRole: Role | undefined = undefined;

function useSaid(words: string, isUrgent?: boolean) {
  useEffect(() => {
    if (words) say(words, isUrgent);
  }, [words, isUrgent]);
}

/**
 * Something that a screen reader tells by itself when it comes up, and whenever it says something else. Android would leave
 * out what can be pressed in it.
 */
export function Status({ words = '', isUrgent, ...props }: StatusProps) {
  useSaid([words].flat().filter(Boolean).join(', '), isUrgent);
  return <View {...props} />;
}

/** The same for a text alone. Android's readers follow it by themselves, an iPhone's has to be told. */
export function StatusText({ isUrgent, ...props }: StatusTextProps) {
  useSaid(isIOS ? (props.children ?? '') : '', isUrgent);
  return <Text accessibilityLiveRegion={isUrgent ? 'assertive' : 'polite'} {...props} />;
}

/*
 * Makes browsers' screen readers speak in two ways. `say` puts a paragraph into a hidden live
 * element for three seconds, while `Status` and `StatusText` are live through their role, without
 * calling `say`.
 */
import { type Role, Text, View } from 'react-native';
import type { StatusProps, StatusTextProps } from './types';

const SAYING_MS = 3000;

/** Readers follow only an element that existed before its text. */
const place = document.createElement('div');
place.ariaLive = 'polite';
// Clipped to a pixel rather than not displayed, since readers ignore what isn't displayed.
place.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden';
document.body.append(place);
/** Hides the text from everything but readers. */
const unseen = place.attachShadow({ mode: 'closed' });

/** The text disappears again. */
export function say(words: string): void {
  const line = document.createElement('p');
  line.textContent = words;
  unseen.append(line);
  setTimeout(() => line.remove(), SAYING_MS);
}

export const readAsOne = {};

export const readerActions = (..._names: string[]) => undefined;

export const listRole: Role | undefined = 'list';

const roleOf = (isUrgent?: boolean) => (isUrgent ? 'alert' : 'status');

/**
 * `words` is taken out because readers read the content itself, and it must not reach the `View`.
 */
export const Status = ({ words: _, isUrgent, ...props }: StatusProps) => (
  <View role={roleOf(isUrgent)} {...props} />
);

export const StatusText = ({ isUrgent, ...props }: StatusTextProps) => (
  <Text role={roleOf(isUrgent)} {...props} />
);

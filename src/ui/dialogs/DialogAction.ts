import type { TextStyle } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { ButtonTone } from '../Button';

/** What the member had chosen when a button was pressed. */
export interface DialogChoice {
  checked: boolean;
  /** The selected row of the option list. */
  seletedIndex: number;
}

/** One button of a dialog. `Args` is what its action receives. */
export interface DialogAction<Args extends unknown[] = [choice?: DialogChoice]> {
  text?: string;
  /** The label of a single button without `text`. */
  cta?: string;
  onPress?: (...args: Args) => void;
  /** The name under which a press is reported. */
  buttonName?: string;
  /** How the button looks, when its place doesn't say enough: `danger` for what can't be taken back. */
  tone?: ButtonTone;
  style?: TextStyle;
  /** A single button that leaves its dialog open. */
  disableDismiss?: boolean;
}

/** Stands in for a button that the caller left out. It only closes the dialog. */
export const okAction = (): DialogAction<[]> => ({ text: Strings.ok });

/** Two buttons, whatever the list holds. */
export const pairOf = <Args extends unknown[]>([first, second]: readonly DialogAction<Args>[]): [
  DialogAction<Args>,
  DialogAction<Args>,
] => [first ?? okAction(), second ?? okAction()];

/** A list gives two buttons; a single action takes the first place and leaves the second as it was. */
export const withAction = <Args extends unknown[]>(
  action: DialogAction<Args> | readonly DialogAction<Args>[],
  before: readonly DialogAction<Args>[] = [],
): readonly DialogAction<Args>[] =>
  'length' in action ? pairOf(action) : [action, ...before.slice(1)];

import type { TextStyle } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { ButtonTone } from '../Button';

/** The member's choices when a button was pressed. */
export interface DialogChoice {
  checked: boolean;
  /** The selected row of the option list. */
  seletedIndex: number;
}

/** A button of a dialog. `Args` are the parameters of its action. */
export interface DialogAction<Args extends unknown[] = [choice?: DialogChoice]> {
  text?: string;
  /** The text of a single button without `text`. */
  cta?: string;
  onPress?: (...args: Args) => void;
  /** The button's name in tracking. */
  buttonName?: string;
  /** The button's design, if its position is not enough: `danger` for what can't be undone. */
  tone?: ButtonTone;
  style?: TextStyle;
  /** For a single button: keeps the dialog open. */
  disableDismiss?: boolean;
}

/** The default button, which only closes the dialog. */
export const okAction = (): DialogAction<[]> => ({ text: Strings.ok });

/** Always returns two buttons. */
export const pairOf = <Args extends unknown[]>([first, second]: readonly DialogAction<Args>[]): [
  DialogAction<Args>,
  DialogAction<Args>,
] => [first ?? okAction(), second ?? okAction()];

/** A list sets both buttons; a single action sets only the first. */
export const withAction = <Args extends unknown[]>(
  action: DialogAction<Args> | readonly DialogAction<Args>[],
  before: readonly DialogAction<Args>[] = [],
): readonly DialogAction<Args>[] =>
  'length' in action ? pairOf(action) : [action, ...before.slice(1)];

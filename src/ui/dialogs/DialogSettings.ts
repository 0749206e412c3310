import type { ReactNode } from 'react';
import type { ColorValue, ImageSourcePropType, TextStyle, ViewStyle } from 'react-native';
import type { Id } from '@/core/session/state';
import type { DialogAction, DialogChoice } from './DialogAction';
import type { Entrance } from './Entrance';
import type { ShareLink } from './ShareLink';

/** What the content of an open dialog knows of it and may do with it. */
export interface OpenDialog extends DialogChoice {
  /** Seconds left until the dialog closes, or confirms, by itself; 0 without such a countdown. */
  countDown: number;
  confirmCount: number;
  /** Closes the dialog, then reacts. Only the first answer counts. */
  answer: (react?: () => void) => void;
}

type Draw = (dialog: OpenDialog) => ReactNode;

export interface DialogOption {
  icon?: ImageSourcePropType;
  text: string;
}

/** Everything a general dialog can show. */
export interface DialogSettings {
  /** The name under which its appearance and its buttons are reported. */
  name?: string;
  /** The id of whom or what it asks about, where other dialogs say the same words. */
  about?: Id;
  backdropColor?: ColorValue;
  entrance?: Entrance;
  /** Further content of the whole screen, drawn after a dialog that has an entrance of its own. */
  entranceBackground?: () => ReactNode;
  cardStyle?: ViewStyle;
  /** A fine frame around the card, coloured from top to bottom. */
  borderColors?: readonly [ColorValue, ColorValue, ...ColorValue[]];

  headerBanner?: ImageSourcePropType;
  headerPicture?: ImageSourcePropType;
  headerIcon?: ImageSourcePropType;
  title?: string;
  titleStyle?: TextStyle;
  titleBoxStyle?: ViewStyle;
  /** {0} stands for the seconds left. */
  subTitle?: string;
  messageIcon?: ImageSourcePropType;
  message?: string | readonly ReactNode[];
  messageStyle?: TextStyle;
  /** Content in place of the message. */
  messageLayout?: Draw;
  share?: ShareLink;
  /** The message tells the price and the state of the fast match line. */
  isMatchHint?: boolean;

  checkbox?: string | false | null;
  options?: readonly DialogOption[];
  defaultOption?: number;

  /** The bottom row: one button, or two. */
  actions?: readonly DialogAction[];
  singleAction?: DialogAction;
  singleCustomButton?: Draw;
  customButton?: Draw;
  noButton?: boolean;
  closeButton?: boolean;
  /** A cross in the card's own corner, for an offer: whoever goes back leaves it in the same way. */
  hasCross?: boolean;
  onClose?: () => void;
  cancelable?: boolean;
  dismissCountDown?: number;
  confirmCountDown?: number;
}

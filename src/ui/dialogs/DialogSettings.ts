import type { ReactNode } from 'react';
import type { ColorValue, ImageSourcePropType, TextStyle, ViewStyle } from 'react-native';
import type { Id } from '@/core/session/state';
import type { DialogAction, DialogChoice } from './DialogAction';
import type { Entrance } from './Entrance';
import type { ShareLink } from './ShareLink';

/** The state and functions of an open dialog, for its content. */
export interface OpenDialog extends DialogChoice {
  /** The seconds until the dialog closes or confirms by itself; 0 without a countdown. */
  countDown: number;
  confirmCount: number;
  /** Closes the dialog, then runs `react`. Only the first call counts. */
  answer: (react?: () => void) => void;
}

type Draw = (dialog: OpenDialog) => ReactNode;

export interface DialogOption {
  icon?: ImageSourcePropType;
  text: string;
}

/** All options of a general dialog. */
export interface DialogSettings {
  /** The name in tracking, for the dialog and its buttons. */
  name?: string;
  /** The id of its subject, to tell apart dialogs with the same text. */
  about?: Id;
  backdropColor?: ColorValue;
  entrance?: Entrance;
  /** Full-screen content that is drawn behind a dialog with its own animation. */
  entranceBackground?: () => ReactNode;
  cardStyle?: ViewStyle;
  /** A thin border around the card, with colours from top to bottom. */
  borderColors?: readonly [ColorValue, ColorValue, ...ColorValue[]];

  headerBanner?: ImageSourcePropType;
  headerPicture?: ImageSourcePropType;
  headerIcon?: ImageSourcePropType;
  title?: string;
  titleStyle?: TextStyle;
  titleBoxStyle?: ViewStyle;
  /** {0} becomes the remaining time. */
  subTitle?: string;
  messageIcon?: ImageSourcePropType;
  message?: string | readonly ReactNode[];
  messageStyle?: TextStyle;
  /** Replaces the message. */
  messageLayout?: Draw;
  share?: ShareLink;
  /** Shows the price and the state of the fast match queue as the message. */
  isMatchHint?: boolean;

  checkbox?: string | false | null;
  options?: readonly DialogOption[];
  defaultOption?: number;

  /** The row of one or two buttons. */
  actions?: readonly DialogAction[];
  singleAction?: DialogAction;
  singleCustomButton?: Draw;
  customButton?: Draw;
  noButton?: boolean;
  closeButton?: boolean;
  /** A close button in the card's corner, for offers: it does the same as the back key. */
  hasCross?: boolean;
  onClose?: () => void;
  cancelable?: boolean;
  dismissCountDown?: number;
  confirmCountDown?: number;
}

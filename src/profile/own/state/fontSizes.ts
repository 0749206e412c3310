import type { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';

export type FontSize = typeof session.radioRoomFontSize;

export interface FontSizeItem {
  value: FontSize;
  /** In the list. */
  label: string;
  /** In the settings, once chosen. */
  showText: string;
}

/** The font sizes for messages in live rooms. */
export const fontSizes = (): readonly FontSizeItem[] => [
  {
    value: 'S',
    label: Strings.liveStreamFontSizeButton_small,
    showText: Strings.liveStreamFontSizeButton_small2,
  },
  {
    value: 'M',
    label: Strings.liveStreamFontSizeButton_middle,
    showText: Strings.liveStreamFontSizeButton_middle,
  },
  {
    value: 'L',
    label: Strings.liveStreamFontSizeButton_large,
    showText: Strings.liveStreamFontSizeButton_large,
  },
];

/*
 * Shows a sticker as a single labelled picture of fixed size for screen readers, and draws nothing
 * when the message carries no gift.
 */
import { Image } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { readAsOne } from '@/platform/spoken';
import { stickerImage } from '../state/stickerImage';
import type { EntryProps } from './EntryProps';

const SIDE = 112;

export const StickerEntry = ({ message: { gift } }: EntryProps) =>
  gift && (
    <Image
      {...readAsOne}
      source={stickerImage(gift)}
      resizeMode="contain"
      aria-label={Strings.chatroomView_stickerSent}
      style={{ width: SIDE, height: SIDE }}
    />
  );

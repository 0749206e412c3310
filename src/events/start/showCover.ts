import { Image } from 'react-native';
import { rejectAfter } from '@/api/rejectAfter';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { Navigator } from '@/platform/navigator/types';

export interface Cover {
  /** Its address. */
  picture: string;
  /** The picture's words, for screen readers. */
  title?: string;
  /** Words and button below the picture. With them, the cover stays until the member closes it. */
  offer?: { text?: string; button?: string };
  /** Runs after a press, when the cover has gone. */
  open: () => void;
}

/** Other dialogs have to wait for the picture, but no longer. */
const PATIENCE_SECONDS = 8;

/** Shows the picture over the whole screen, unless it can't be had or the member is busy by now. */
export async function showCover(navigator: Navigator, cover: Cover): Promise<boolean> {
  const hasCome = await rejectAfter(PATIENCE_SECONDS, Image.prefetch(cover.picture)).then(
    () => true,
    () => false,
  );
  if (!hasCome || !isMemberFree()) return false;
  const close = navigator.showLightBox({
    screen: 'views.CampaignPromotionView',
    passProps: { ...cover, close: () => close() },
    style: { backgroundColor: 'rgba(0,0,0,0.8)', tapBackgroundToDismiss: true },
    label: cover.title,
  });
  return true;
}

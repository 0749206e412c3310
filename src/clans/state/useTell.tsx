import { AppHint } from '@/ui/AppHint';
import { useHint } from '@/ui/browser/useHint';
import { ImageAssets } from '@/ui/images';

export type Tell = (text: string, sign?: 'icon_alert' | 'icon_success') => void;

const SHOWN_MS = 2000;

/** A screen's way to say in a few words how something went; `hint` is drawn on top of it. */
export function useTell() {
  const { hint, showHint } = useHint();
  const tell: Tell = (hintText, sign) =>
    showHint({ hintText, image: sign && ImageAssets[sign] }, SHOWN_MS);
  return { tell, hint: hint && <AppHint {...hint} /> };
}

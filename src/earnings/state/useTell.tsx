import { AppHint } from '@/ui/AppHint';
import { useHint } from '@/ui/browser/useHint';
import type { GlyphName } from '@/ui/IconSelection';

export type Tell = (text: string, icon?: GlyphName) => void;

/** A screen's way to say in a few words how something went; `hint` is drawn on top of it. */
export function useTell(shownMs = 2000) {
  const { hint, showHint } = useHint();
  const tell: Tell = (hintText, icon) => showHint({ hintText, icon }, shownMs);
  return { tell, hint: hint && <AppHint {...hint} /> };
}

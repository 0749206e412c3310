import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { AppHint } from './AppHint';
import { type GlyphName, IconSelection } from './IconSelection';
import { ImageAssets, type PictureName } from './images';

type Sign = GlyphName | PictureName;
export type Tell = (text: string, sign?: Sign, shownMs?: number) => void;

const SHOWN_MS = 2_000;

const drawn = (sign: Sign) =>
  sign in IconSelection ? { icon: sign as GlyphName } : { image: ImageAssets[sign as PictureName] };

/**
 * A screen's way to say in a few words how something went. `hint` is drawn over it and goes by itself; a newer one has
 * its full time.
 */
export function useTell() {
  const [hint, setHint] = useState<ComponentProps<typeof AppHint>>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const tell: Tell = (hintText, sign, shownMs = SHOWN_MS) => {
    clearTimeout(timer.current);
    setHint({ hintText, ...(sign && drawn(sign)) });
    timer.current = setTimeout(() => setHint(undefined), shownMs);
  };
  return { tell, hint: hint && <AppHint {...hint} /> };
}

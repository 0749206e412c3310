/*
 * Turns a text and an optional sign into the props of an AppHint, which is rendered for as long as
 * usePassing holds them.
 */
import type { ComponentProps } from 'react';
import { usePassing } from '@/core/usePassing';
import { AppHint } from './AppHint';
import { type GlyphName, isGlyph } from './IconSelection';
import { ImageAssets, type PictureName } from './images';

type Sign = GlyphName | PictureName;
export type Tell = (text: string, sign?: Sign, shownMs?: number) => void;

/**
 * A name that is both a glyph and a picture is drawn as a glyph.
 */
const drawn = (sign: Sign) => (isGlyph(sign) ? { icon: sign } : { image: ImageAssets[sign] });

/** Shows short messages on a screen, which must render `hint`. They disappear by themselves. */
export function useTell() {
  const [hint, show] = usePassing<ComponentProps<typeof AppHint>>();
  const tell: Tell = (hintText, sign, shownMs) =>
    show({ hintText, ...(sign && drawn(sign)) }, shownMs);
  return { tell, hint: hint && <AppHint {...hint} /> };
}

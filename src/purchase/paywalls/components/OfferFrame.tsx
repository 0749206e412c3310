/*
 * Wraps an offer's content in a pressable, bordered frame, shared by cards and rows. It joins the
 * offer's words into one label for screen readers and takes the border from the colours of the
 * product's tier. The same tiers tint the texts inside, through tierOf.
 */
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { GradientBorderButton } from '@/ui/GradientBorderButton';
import type { GradientColors } from '@/ui/LinearGradientButton';
import type { PurchaseKind } from '../../state/kinds';
import type { OfferWords } from './offerWords';

const { olBlue, solid, surface, radius } = getTheme();

interface Tier {
  /** Borders the chosen offer. */
  ring: GradientColors;
  /** Behind white text. */
  ground: string;
  /** Text on a dark background. */
  ink: string;
}

/**
 * Two equal ring colours give an even border instead of a gradient.
 */
const plain: Tier = { ring: [olBlue, olBlue], ground: solid.blue, ink: '#5CB8FF' };
const tiers: { readonly [K in PurchaseKind]?: Tier } = {
  premium: { ring: ['#9E67F3', '#1183FF'], ground: solid.violet, ink: '#AD85FB' },
  premium_aurix: { ring: ['#B8A97E', '#7F7D77'], ground: '#6E5A22', ink: '#D9C68C' },
};
/**
 * Kinds without a tier of their own, such as cans, fall back on plain, so callers needn't handle a
 * missing one.
 */
export const tierOf = (type: PurchaseKind): Tier => tiers[type] ?? plain;

interface OfferFrameProps {
  words: OfferWords;
  type: PurchaseKind;
  selected: boolean;
  onPress: () => void;
  /** As high as its neighbours. */
  isTall?: boolean;
  innerStyle?: ViewStyle;
  children: ReactNode;
}

/** One of several offers. The chosen one has the colour of its product. */
export const OfferFrame = ({ words, type, isTall, ...props }: OfferFrameProps) => {
  const { flag, amount, unit, saving, price, cans, note } = words;
  // Missing words are dropped before joining, so an amount of 6, a unit of "months" and a price of
  // "$30" read "6 months $30" without stray gaps. The flag comes last.
  return (
    <GradientBorderButton
      {...props}
      label={[amount, unit, price ?? cans, note, saving, flag].filter(Boolean).join(' ')}
      borderColors={props.selected ? tierOf(type).ring : [surface.line, surface.line]}
      backgroundColors={[surface.raised, surface.raised]}
      style={{ borderRadius: radius.l, flexGrow: isTall ? 1 : 0 }}
    />
  );
};

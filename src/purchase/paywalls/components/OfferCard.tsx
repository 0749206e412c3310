/*
 * Renders one offer as an upright card: amount, unit and saving above, price or cans below, and an
 * optional flag across the top edge. The frame handles presses, the border and the spoken label,
 * while this component arranges the visible words and tints them in the colours of the product's
 * tier. Cards share the width of their row equally until they reach their minimum width.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { CansLabel } from '@/ui/CansLabel';
import { textStyles } from '@/ui/textStyles';
import type { PurchaseKind } from '../../state/kinds';
import { OfferFrame, tierOf } from './OfferFrame';
import type { OfferWords } from './offerWords';

/**
 * Also the props of OfferRow, which lets the list swap one component for the other without
 * changing what it passes.
 */
export interface OfferProps {
  words: OfferWords;
  type: PurchaseKind;
  selected: boolean;
  onPress: () => void;
}

/** A plan or pack as one of several cards, with the price at its foot. */
export function OfferCard(props: OfferProps) {
  const { words, type, selected } = props;
  // When cans is set, the foot shows the cans label in place of the price.
  const { flag, amount, unit, saving, price, cans, note } = words;
  // The ground fills the foot of the selected card, which is why the note turns white there. The
  // flag has this ground whether the card is selected or not.
  const { ground, ink } = tierOf(type);
  // The flag is a sibling of the frame, not a child, because the card clips its overflow and would
  // cut off the part that sticks out. It is hidden from screen readers since the frame's label
  // already contains it.
  return (
    <View style={styles.place}>
      <OfferFrame {...props} isTall innerStyle={styles.card}>
        <View style={styles.content}>
          <Text style={textStyles.display}>{amount}</Text>
          <Text style={[textStyles.small, styles.text]}>{unit}</Text>
          {saving && (
            <Text style={[textStyles.caption, styles.saving, { color: ink }]}>{saving}</Text>
          )}
        </View>
        <View style={[styles.foot, selected && { backgroundColor: ground }]}>
          {cans ? (
            <CansLabel cans={cans} />
          ) : (
            <Text style={[textStyles.strong, styles.text]}>{price}</Text>
          )}
          {note && (
            <Text style={[textStyles.caption, styles.text, selected && styles.chosen]}>{note}</Text>
          )}
        </View>
      </OfferFrame>
      {flag && (
        <View aria-hidden style={styles.above}>
          <Text numberOfLines={1} style={[styles.flag, { backgroundColor: ground }]}>
            {flag}
          </Text>
        </View>
      )}
    </View>
  );
}

const { surface, radius, space, type } = getTheme();
/**
 * The zero flexBasis makes growing cards equally wide whatever their texts, and the top padding of
 * place leaves room for the flag.
 */
const styles = StyleSheet.create({
  place: { flexGrow: 1, flexBasis: 0, minWidth: 104, paddingTop: space.m },
  card: { overflow: 'hidden' },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    paddingTop: space.l,
    paddingBottom: space.m,
    paddingHorizontal: space.xs,
  },
  text: { textAlign: 'center' },
  saving: { textAlign: 'center', fontWeight: '700' },
  foot: {
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.xs,
    backgroundColor: surface.fill,
  },
  chosen: { color: 'white' },
  // Overlaps the upper edge of the card, and may be wider.
  above: {
    position: 'absolute',
    top: 0,
    start: -space.l,
    end: -space.l,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  flag: {
    overflow: 'hidden',
    maxWidth: '100%',
    paddingHorizontal: space.s,
    borderRadius: radius.round,
    fontSize: type.caption,
    lineHeight: 22,
    fontWeight: '700',
    letterSpacing: -0.3,
    color: 'white',
  },
});

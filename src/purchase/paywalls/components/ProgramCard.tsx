/*
 * Shows one plan or pack as a card and reports a press through onPress. The words are built first
 * and then put into one of two frames: a bordered one with a gradient button, or a card that can
 * be pressed as a whole. An entry with a fakePrice leaves its words to YenWords; the others show
 * description, tag, total and perhaps the price of a unit.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { PlanDisplayItem } from '../../state/PurchaseItemFormatter';
import { unitPrice } from './offerWords';
import { YenWords } from './YenWords';

interface ProgramCardProps {
  entry: PlanDisplayItem;
  /** The product's colour. */
  colour: string;
  /** Stands out from the others. */
  isFeatured?: boolean;
  onPress: () => void;
}

/** A plan or pack with its price and a button to buy it. */
export function ProgramCard({ entry, colour, isFeatured = false, onPress }: ProgramCardProps) {
  // Without a month the entry counts as one month, so the unit price, which needs month > 1, is
  // left out where it would only repeat the total.
  const { item, title, desc, month = 1, buttonText } = entry;
  // A fakePrice of 0 counts as none, so such an entry gets the ordinary words.
  const words = entry.fakePrice ? (
    <YenWords entry={entry} colour={colour} />
  ) : (
    <>
      <View style={styles.line}>
        <Text style={textStyles.strong}>{desc}</Text>
        {title && (
          <Text style={[textStyles.caption, styles.tag, { backgroundColor: colour }]}>{title}</Text>
        )}
      </View>
      <View style={styles.line}>
        <Text style={isFeatured ? textStyles.display : textStyles.title}>{item.total}</Text>
        {month > 1 && <Text style={textStyles.small}>{unitPrice(entry)}</Text>}
      </View>
    </>
  );
  // In the featured frame only the button reacts to a press, not the card around it.
  if (isFeatured) {
    // Coin packs keep the button text of their entry, while a featured plan gets the general one.
    const text = item.category === 'coin' ? buttonText : Strings.supportProgramsContentButton;
    return (
      <View style={[styles.card, styles.featured, { borderColor: colour }]}>
        {words}
        <LinearGradientButton text={text} action={onPress} />
      </View>
    );
  }
  // YenWords can run to several paragraphs, so with a fakePrice the button text goes below the
  // words instead of beside them.
  return (
    <Tappable onPress={onPress} style={[styles.card, entry.fakePrice ? styles.column : styles.row]}>
      <View style={styles.words}>{words}</View>
      <Text style={[textStyles.strong, styles.button]}>{buttonText}</Text>
    </Tappable>
  );
}

const { surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  card: { padding: space.l, borderRadius: radius.l, backgroundColor: surface.raised },
  featured: { gap: space.m, borderWidth: 2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  column: { gap: space.m },
  words: { flexGrow: 1, flexShrink: 1, gap: space.xs },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.s },
  tag: {
    overflow: 'hidden',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    fontWeight: '700',
    color: surface.ground,
  },
  button: {
    overflow: 'hidden',
    textAlign: 'center',
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.xl,
    backgroundColor: surface.fill,
  },
});

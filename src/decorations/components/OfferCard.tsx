/*
 * Draws one choice in a list of decorations: its picture, its name, when it expires, and a mark
 * for whether it is on. The kind settles two things separately. `shapes` decides whether the words
 * stand beside the picture or below it, and `isWornTogether` decides whether the card acts as a
 * checkbox or as a radio button. The card keeps no state of its own; `isOn` comes from the parent,
 * and a press is only reported to it.
 */
import { useId } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';
import type { Offer } from '../state/choosing';
import { expiryText } from '../state/expiryText';
import { isWornTogether, type Kind } from '../state/kinds';
import { OfferPicture } from './OfferPicture';

interface OfferCardProps {
  kind: Kind;
  /** Without one the card stands for no decoration. */
  offer?: Offer;
  isOn: boolean;
  onPress: () => void;
}

/** Kinds whose pictures have no room beside their words. Square ones stand side by side. */
const shapes: { [K in Kind]?: 'square' | 'wide' } = {
  frames: 'square',
  streamer_avatar: 'square',
  user_join: 'wide',
  streamer_panel_background: 'wide',
};

/** Something to put on, or to take off. */
export function OfferCard({ kind, offer, isOn, onPress }: OfferCardProps) {
  const shape = shapes[kind];
  // Stays undefined on the card for no decoration, which then has neither a caption nor a detail.
  const expiry = offer && expiryText(offer.clear_at);
  const expiryId = useId();
  // `text` goes before `name`. Only null or undefined passes on to the next, so an empty `text` is
  // kept.
  const name = offer ? (offer.text ?? offer.name ?? '') : Strings.userDecorate_noDecoration;
  const words = (
    <View style={[styles.words, shape && styles.below]}>
      <View style={styles.texts}>
        <Text
          numberOfLines={2}
          style={[
            textStyles.strong,
            shape && styles.besideMark,
            shape === 'square' && styles.narrow,
          ]}
        >
          {name}
        </Text>
        {expiry && (
          <Text id={expiryId} style={textStyles.caption}>
            {expiry}
          </Text>
        )}
      </View>
      <View style={shape && styles.above}>
        <Mark isOn={isOn} isBox={isWornTogether(kind)} />
      </View>
    </View>
  );
  // The role has to agree with the form of `Mark`, so both ask `isWornTogether`. The detail
  // carries the caption's id, which ties the toggle to the text drawn above.
  return (
    <Toggle
      role={isWornTogether(kind) ? 'checkbox' : 'radio'}
      label={name}
      detail={expiry ? { id: expiryId, text: expiry } : undefined}
      checked={isOn}
      onPress={onPress}
      style={[
        styles.card,
        shape && styles.column,
        shape === 'square' && styles.square,
        isOn && styles.on,
      ]}
    >
      <OfferPicture kind={kind} offer={offer} />
      {words}
    </Toggle>
  );
}

/**
 * A checkbox that is off shows an empty outline. A radio button that is off still draws its tick,
 * but transparent, so the words keep their width when it is chosen.
 */
function Mark({ isOn, isBox }: { isOn: boolean; isBox: boolean }) {
  if (isBox && !isOn) return <View style={styles.box} />;
  return (
    <Icon name={isBox ? 'icon_checkbox' : 'icon_check'} color={isOn ? olBlue : 'transparent'} />
  );
}

const { olBlue, surface, text, space, radius, type } = getTheme();
/**
 * The border is there in both states and only changes colour, so choosing a card moves nothing;
 * the padding is 2 less to make up for it. Square cards start at 45% of the width, so two fit in a
 * row, and 48% at most keeps a single last one from filling it.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m - 2,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  on: { borderColor: olBlue },
  column: { flexDirection: 'column' },
  square: { width: 'auto', maxWidth: '48%', flexBasis: '45%', flexGrow: 1 },
  words: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  below: { alignSelf: 'stretch' },
  // Beside the edge where reading begins, whatever language it is in.
  texts: { flex: 1, alignItems: 'flex-start' },
  besideMark: { paddingEnd: 28 },
  above: { position: 'absolute', top: 0, end: 0 },
  narrow: { fontSize: type.small },
  box: {
    width: 24,
    height: 24,
    borderWidth: 2,
    borderColor: text.quiet,
    borderRadius: radius.round,
  },
});

/*
 * Turns owned records into offers, and a press on an offer into the choices it changes. What
 * choose returns is just those changes, which the caller has to merge into the rest.
 */
import { getStickerList } from '@/core/decorations/getStickerList';
import {
  type ChoiceRecord,
  type Decoration,
  isChosen,
  type RewardRecord,
} from '@/core/decorations/LiveReward';
import { sameId } from '@/core/sameId';
import { isWornTogether, type Kind } from './kinds';

/** Something to choose from. */
export interface Offer extends Partial<Decoration> {
  /** Where its choice is kept, unless under the kind that offers it. */
  type?: 'user_join_animation';
}

/**
 * Written in place of an empty list too, which the database would not keep.
 */
const NONE = '';

export function offersOf(kind: Kind, owned: RewardRecord): readonly Offer[] {
  switch (kind) {
    case 'streamer_sticker':
      return getStickerList();
    case 'user_badge':
      // The copy is there because reverse would turn round the owned list itself.
      return [...[...(owned.honor_badge ?? [])].reverse(), ...(owned.user_badge ?? [])];
    case 'user_join':
      return [
        ...(owned.user_join ?? []),
        ...(owned.user_join_animation ?? []).map(
          (item): Offer => ({ ...item, type: 'user_join_animation' }),
        ),
      ];
    default:
      return owned[kind] ?? [];
  }
}

export const isWorn = (kind: Kind, offer: Offer, chosen: ChoiceRecord) =>
  isChosen(chosen[offer.type ?? kind])(offer);

/** The choices that a press changes; without an offer the kind stays empty. */
export function choose(kind: Kind, chosen: ChoiceRecord, offer?: Offer): ChoiceRecord {
  // An offer without an id counts as none; user_join clears both keys that its offers use.
  if (offer?.id === undefined)
    return kind === 'user_join' ? { user_join: NONE, user_join_animation: NONE } : { [kind]: NONE };
  const { id, type = kind } = offer;
  if (!isWornTogether(kind)) return { [type]: id };
  // A single id, a list or nothing all become a list here, without the pressed id: ['2', 3] and 2
  // leave [3].
  const others = [chosen[kind] || []].flat().filter((worn) => !sameId(worn, id));
  const worn = isWorn(kind, offer, chosen) ? others : [...others, id];
  return { [kind]: worn.length > 0 ? worn : NONE };
}

import {
  type ChoiceRecord,
  type DecorationKind,
  isChosen,
  type RewardRecord,
} from '@/core/decorations/LiveReward';
import { equalMe } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { keepOwned } from './listenToDecorations';
import { choicePlace, decorationRegion, ownedPlace } from './ownChoice';
import { readOwned } from './readOwned';

/** What the card of a live room shows of its host. */
const onCards = ['frames', 'tag', 'streamer_badge'] as const;

const differs = (kinds: readonly DecorationKind[], one: ChoiceRecord, other: ChoiceRecord) =>
  kinds.some((kind) => String(one[kind]) !== String(other[kind]));

/** Whether something was chosen that the member did not own when the app started. */
const isNew = (chosen: ChoiceRecord, owned: RewardRecord = {}) =>
  onCards.some((kind) =>
    [chosen[kind]].flat().some((id) => id && !owned[kind]?.some(isChosen(id))),
  );

/**
 * Loads what other members wear now: the tables of all are as old as the app's start. Answers those who have changed
 * meanwhile.
 */
export async function renewDecorations(memberIds: readonly Id[]): Promise<Id[]> {
  const region = decorationRegion();
  if (!region) return [];
  const others = memberIds.filter((id) => !equalMe({ id }));
  const renewed = others.map(async (id) => {
    const chosen = ((await choicePlace(region, id).read()) ?? {}) as ChoiceRecord;
    const members = session.appLiveCustomReward[region];
    const known = members?.[id] ?? {};
    const hasChanged = differs(onCards, known, chosen);
    const kinds = Object.keys({ ...known, ...chosen }) as DecorationKind[];
    // The table has all members of the region: a copy of it for each host on a list would hold up the phone.
    if (differs(kinds, known, chosen))
      session.appLiveCustomReward[region] = { ...members, [id]: chosen };
    if (!isNew(chosen, session.liveReward?.[region]?.[id])) return hasChanged ? [id] : [];
    keepOwned(region, id, readOwned(await ownedPlace(region, id).read()));
    return [id];
  });
  return (await Promise.all(renewed.map((one) => one.catch(() => [])))).flat();
}

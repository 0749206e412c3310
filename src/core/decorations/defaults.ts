import { storage } from '@/platform/storage';
import { servedLanguage } from '../session/languages';
import { regionOf } from '../session/regions';
import { type Id, session } from '../session/state';
import { type Decoration, type DecorationKind, isChosen, type RewardRecord } from './LiveReward';
import { isReplaced } from './mergeChoices';

const DEFAULT_CHOICES = 'INIT_LIVE_CUSTOM_REWARD';

type Choices = { [K in DecorationKind]?: Id | Id[] | null };
/** Kinds of which several are shown at once. */
const LISTS: DecorationKind[] = ['user_badge', 'streamer_badge', 'honor_badge'];

/**
 * Shows a member's decorations before any was chosen. The last owned item of each kind is the default;
 * it is worked out once on a device and kept for the language of that sign-in.
 */
export async function initLiveCustomReward(language = servedLanguage()) {
  const id = session.user?.id;
  const region = regionOf(language);
  // Without the table nobody knows what the member owns, and the one chance would be wasted.
  if (!id || !region || !session.liveReward) return;
  const stored = await storage.get(DEFAULT_CHOICES);
  const owned = session.liveReward[region]?.[id] ?? {};
  const members = session.appLiveCustomReward[region];
  const chosen: Choices = { ...members?.[id] };
  const defaults: Choices = stored
    ? (JSON.parse(stored)[language] ?? {})
    : lastItems(owned, chosen);
  for (const [kind, items] of entriesOf(owned)) {
    // The stored choices can be those of another account on this device.
    const isOwned = items.some(isChosen(defaults[kind]));
    if (isOwned && !isReplaced(kind, chosen)) chosen[kind] ??= defaults[kind];
  }
  session.appLiveCustomReward[region] = { ...members, [id]: chosen };
  if (!stored) await storage.set(DEFAULT_CHOICES, JSON.stringify({ [language]: defaults }));
}

const entriesOf = (owned: RewardRecord) =>
  Object.entries(owned) as [kind: DecorationKind, items: Decoration[]][];

function lastItems(owned: RewardRecord, chosen: Choices): Choices {
  const free = entriesOf(owned).filter(([kind]) => chosen[kind] == null);
  return Object.fromEntries(
    free.flatMap(([kind, items]) =>
      items.slice(-1).map(({ id }) => [kind, LISTS.includes(kind) ? [id] : id]),
    ),
  );
}

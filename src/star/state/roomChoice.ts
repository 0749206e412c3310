import { Constants } from '@/core/Constants';
import { createStore } from '@/core/createStore';
import { setAsyncStorageItem } from '@/core/keep';
import { forgetAtLogout } from '@/core/session/forget';
import { clearStarCache } from '@/core/session/starLists';
import { session } from '@/core/session/state';
import { storage } from '@/platform/storage';

const GenderPriority = { All: 'All', Female: 'Female', Male: 'Male' } as const;
type GenderPriority = keyof typeof GenderPriority;

/** The member's filter for live rooms: the gender that comes first, and the region. */
interface RoomChoice {
  genderPriority: GenderPriority;
  /** A language id; 0 for all. */
  regionId: number;
}

const { LIVE_GENDER_KEY, LIVE_REGION_KEY } = Constants;
const store = createStore<RoomChoice | undefined>(undefined);
forgetAtLogout(() => store.set(undefined));

/** By default the other gender comes first. */
function firstChoice(): RoomChoice {
  const { gender } = session.user ?? {};
  return { genderPriority: gender == null ? 'All' : gender ? 'Female' : 'Male', regionId: 0 };
}

async function stored(): Promise<RoomChoice> {
  const read = (key: string) => storage.get(key).catch(() => null);
  const [priority, region] = await Promise.all([read(LIVE_GENDER_KEY), read(LIVE_REGION_KEY)]);
  const first = firstChoice();
  const genderPriority = GenderPriority[priority as GenderPriority] ?? first.genderPriority;
  return { genderPriority, regionId: Number(region) || 0 };
}

/** The stored choice. */
export async function loadRoomChoice(): Promise<RoomChoice> {
  if (!store.get()) {
    const found = await stored();
    if (!store.get()) store.set(found);
  }
  return store.get() ?? firstChoice();
}

export const useRoomChoice = (): RoomChoice => store.use() ?? firstChoice();

/** Changes which live rooms are listed, and reloads all lists. */
export function changeRoomChoice(to: Partial<RoomChoice>): void {
  const choice = { ...(store.get() ?? firstChoice()), ...to };
  store.set(choice);
  setAsyncStorageItem(LIVE_GENDER_KEY, choice.genderPriority);
  setAsyncStorageItem(LIVE_REGION_KEY, choice.regionId);
  clearStarCache();
}

/** For rankings: true if men come first. */
export const genderFirst = ({ genderPriority }: RoomChoice) =>
  genderPriority === 'All' ? {} : { gender: genderPriority === 'Male' };

import { createStore } from '@/core/createStore';
import { forgetAtLogout } from '@/core/session/forget';
import { clearStarCache } from '@/core/session/starLists';

/** Which live rooms the member wants to see: those of men or of women first, and those of a region. */
interface RoomChoice {
  genderPriority?: 'Male' | 'Female';
  regionId?: number;
}

const store = createStore<RoomChoice>({});
forgetAtLogout(() => store.set({}));

export const roomChoice = {
  get: store.get,
  change(choice: RoomChoice) {
    store.set(choice);
    clearStarCache();
  },
  params(): { gender?: boolean } {
    const { genderPriority } = store.get();
    return genderPriority ? { gender: genderPriority === 'Male' } : {};
  },
};

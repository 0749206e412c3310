import { equalMe } from '@/core/session/member';
import { joinEnableSwipeAngelRadio } from '@/live/openLiveRoom';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';

const DAY_MS = 86_400_000;

/** From three days before the host's birthday to its end. */
function isBirthdayTime(birthday = ''): boolean {
  const [, month, day] = birthday.split('-').map(Number);
  if (!month || !day) return false;
  const midnight = new Date(new Date().getFullYear(), month - 1, day).getTime();
  const passed = Date.now() - midnight;
  return passed >= -3 * DAY_MS && passed <= DAY_MS;
}

export const goLiveRoom = (host: User, navigator: Navigator): void =>
  joinEnableSwipeAngelRadio({
    user: host,
    navigator,
    enableSwipe: false,
    isHost: equalMe(host),
    birthday: isBirthdayTime(host.birthday),
  });

/*
 * Joins the live room of the given user with swiping turned off, and tells it whether that user is
 * the member and whether their birthday is near enough to show.
 */
import { equalMe } from '@/core/session/member';
import { isBirthdayTime } from '@/core/time/birthdays';
import { joinEnableSwipeAngelRadio } from '@/live/openLiveRoom';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';

/** Birthdays show so early. */
const DAYS_BEFORE = 3;

export const goLiveRoom = (host: User, navigator: Navigator): void =>
  joinEnableSwipeAngelRadio({
    user: host,
    navigator,
    enableSwipe: false,
    isHost: equalMe(host),
    birthday: isBirthdayTime(host.birthday, DAYS_BEFORE),
  });

import { EventBus, type Events } from '@/core/EventBus';
import { getFavorLanguages, isZHLanguage } from '@/core/session/languages';
import { type Id, session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { liveDatabase } from '../database/databases';
import { type MemberList, membersOf } from './memberList';
import type { OpenRoom } from './OpenRoom';

/** A streamer animation, a vote or the monster game, in the service's format. */
type ServiceRecord = Record<string, unknown>;

declare module '@/core/EventBus' {
  interface Events {
    RadioRoomUserUpgradeGifts: unknown;
    RadioStreamerAnimation: ServiceRecord[] | ServiceRecord;
    /** The running vote; undefined when it has ended. */
    RadioVote: ServiceRecord | undefined;
    RadioRoomGbanPresent: unknown;
    RadioRoomRadioMonsterData: ServiceRecord[];
    RadioRoomRadioMonsterCurrentHp: Record<string, number>;
  }
}

const regionNames: Partial<Record<number, string>> = {
  1: 'en',
  2: 'zh',
  3: 'hk',
  6: 'jp',
  10: 'ko',
  26: 'th',
};
export const getStreamerRegion = (region = 0) => regionNames[region];

/** Skips values that equal the previous one. */
const whenNew = <T>(tell: (value: T) => void) => {
  let last: string | undefined;
  return (value?: T) => {
    if (value === undefined || JSON.stringify(value) === last) return;
    last = JSON.stringify(value);
    tell(value);
  };
};

/** Listens to the data of all live rooms. Current values are reported at once, also to a resumed room. */
export function listenToShared(room: OpenRoom, { isResumed }: { isResumed: boolean }): void {
  /** An empty place is reported only after a value, so that its display is removed. */
  function listen<T>([node, ...path]: [node: string, ...Id[]], heard: (value?: T) => void) {
    let isFilled = false;
    const stop = liveDatabase.child(node, ...path).listen((value) => {
      if (value === null && !isFilled) return;
      isFilled = value !== null;
      heard((value ?? undefined) as T | undefined);
    });
    room.listeners.attach(node, stop);
  }

  const tellCount = whenNew((count) => EventBus.emit('RadioRoomUserUpgradeGifts', count));
  listen<{ upgradeGiftsCount?: unknown }>(
    ['radio_room_users', String(session.user?.id)],
    (member) => tellCount(member?.upgradeGiftsCount),
  );

  listen<Events['RadioStreamerAnimation']>(['radio_streamer_animation'], (animation) => {
    const { languages } = (animation ?? {}) as { languages?: number };
    const isMine = isResumed ? languages === getFavorLanguages() : isZHLanguage();
    if (isMine || !animation) EventBus.emit('RadioStreamerAnimation', animation ?? []);
  });

  listen<{ enabled?: boolean; end_at?: string }>(['radio_vote'], (vote) => {
    const isRunning = vote?.enabled && new Date(vote.end_at ?? 0).getTime() >= serviceNow();
    if (isZHLanguage()) EventBus.emit('RadioVote', isRunning ? vote : undefined);
  });

  const region = getStreamerRegion(room.region);
  if (region) {
    const tellPresent = whenNew((present) => EventBus.emit('RadioRoomGbanPresent', present));
    listen(['radio_config', 'g_ban_present', region], (presents = {}) => tellPresent(presents));
  }

  listen<Events['RadioRoomRadioMonsterData']>(['radio_monster'], (monsters = []) =>
    EventBus.emit('RadioRoomRadioMonsterData', monsters),
  );
  listen<Events['RadioRoomRadioMonsterCurrentHp']>(['radio_monster_currentHp'], (health = {}) =>
    EventBus.emit('RadioRoomRadioMonsterCurrentHp', health),
  );
}

/** Follows the members whom administrators have barred from writing in all rooms. */
export const listenToBarred = (room: OpenRoom): void =>
  room.listeners.attach(
    'barred',
    liveDatabase.child('radio_comment_blacklist').listen((members) => {
      room.blockListByAdmin = membersOf(members as MemberList | null);
    }),
  );

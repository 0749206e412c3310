import { EventBus, type Events } from '@/core/EventBus';
import { getFavorLanguages, isZHLanguage } from '@/core/session/languages';
import { type Id, session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { liveDatabase } from '../database/databases';
import { type MemberList, membersOf } from './memberList';
import type { OpenRoom } from './OpenRoom';

/** A streamer animation, a vote and the monster game are told as the service keeps them. */
type ServiceRecord = Record<string, unknown>;

declare module '@/core/EventBus' {
  interface Events {
    RadioRoomUserUpgradeGifts: unknown;
    RadioStreamerAnimation: ServiceRecord[] | ServiceRecord;
    /** The vote that runs, or nothing when it has ended. */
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

/** Lets a value through when it is not the one before. */
const whenNew = <T>(tell: (value: T) => void) => {
  let last: string | undefined;
  return (value?: T) => {
    if (value === undefined || JSON.stringify(value) === last) return;
    last = JSON.stringify(value);
    tell(value);
  };
};

/** Listens to what all live rooms share. What is there is told at once, so a resumed room is up to date again. */
export function listenToShared(room: OpenRoom, { isResumed }: { isResumed: boolean }): void {
  /** An empty place is told only when something was there before: whoever shows that has to take it away. */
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

/** Keeps the members whom administrators have barred from commenting in every room. */
export const listenToBarred = (room: OpenRoom): void =>
  room.listeners.attach(
    'barred',
    liveDatabase.child('radio_comment_blacklist').listen((members) => {
      room.blockListByAdmin = membersOf(members as MemberList | null);
    }),
  );

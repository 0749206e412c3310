import { EventBus, type Events } from '@/core/EventBus';
import { getFavorLanguages, isZHLanguage } from '@/core/session/languages';
import { type Id, session } from '@/core/session/state';
import { liveDatabase } from '../database/databases';
import { type MemberList, membersOf } from './memberList';
import type { OpenRoom } from './OpenRoom';

/** A streamer animation, a vote and the monster game are told as the service keeps them. */
type ServiceRecord = Record<string, unknown>;

declare module '@/core/EventBus' {
  interface Events {
    RadioRoomUserUpgradeGifts: unknown;
    RadioStreamerAnimation: ServiceRecord[] | ServiceRecord;
    RadioVote: ServiceRecord;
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
  /** Nothing is told of an empty place. */
  const listen = <T>([node, ...path]: [node: string, ...Id[]], heard: (value: T) => void) =>
    room.listeners.attach(
      node,
      liveDatabase.child(node, ...path).listen((value) => {
        if (value !== null) heard(value as T);
      }),
    );

  const tellCount = whenNew((count) => EventBus.emit('RadioRoomUserUpgradeGifts', count));
  listen<{ upgradeGiftsCount?: unknown }>(
    ['radio_room_users', String(session.user?.id)],
    ({ upgradeGiftsCount }) => tellCount(upgradeGiftsCount),
  );

  listen<Events['RadioStreamerAnimation']>(['radio_streamer_animation'], (animation) => {
    const { languages } = animation as { languages?: number };
    const isMine = isResumed ? languages === getFavorLanguages() : isZHLanguage();
    if (isMine) EventBus.emit('RadioStreamerAnimation', animation);
  });

  listen<{ enabled?: boolean; end_at?: string }>(['radio_vote'], (vote) => {
    const isRunning = vote.enabled && new Date(vote.end_at ?? 0).getTime() >= Date.now();
    if (isRunning && isZHLanguage()) EventBus.emit('RadioVote', vote);
  });

  const region = getStreamerRegion(room.region);
  if (region) {
    const tellPresent = whenNew((present) => EventBus.emit('RadioRoomGbanPresent', present));
    listen(['radio_config', 'g_ban_present', region], tellPresent);
  }

  listen<Events['RadioRoomRadioMonsterData']>(['radio_monster'], (monsters) =>
    EventBus.emit('RadioRoomRadioMonsterData', monsters),
  );
  listen<Events['RadioRoomRadioMonsterCurrentHp']>(['radio_monster_currentHp'], (health) =>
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

import { isBlocked } from '@/core/blocked';
import type { Id } from '@/core/session/state';
import { shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { flag, number, raw, serverRecord, text } from '@/models/serverRecord';
import type { User } from '@/models/User';
import type { SeatEntry } from '@/realtime/room/RoomNode';
import { picture } from '@/realtime/Speaker';

/** A member's relation to the eight seats. */
export const onAirType = {
  RaiseHand: 'raise_hand',
  GetTicket: 'get_ticket',
  OnMic: 'on_mic',
  Mute: 'mute',
  Cancel: 'cancel',
  /** The host refused. The member can't ask again until the seats are closed. */
  Reject: 'reject',
} as const;

class Seat extends serverRecord({
  type: text('type'),
  username: text('username'),
  avatar: picture('avatar'),
  gender: flag('gender'),
  gLevel: number('gLevel'),
  vipBadgeLevel: number('vipBadgeLevel'),
  timestamp: number('timestamp'),
  cancelByHost: flag('cancelByHost'),
  shouldRenewToken: flag('shouldRenewToken'),
  /** The animation over the seat. */
  sendEmoji: raw<string | false>('sendEmoji'),
}) {}

export interface OnAirEntry extends Seat {
  type: SeatEntry['type'];
  /** Missing for free seats, and for those of members whom this one has blocked. */
  id?: Id;
  /** Only in hosts' own entries. */
  isHost?: boolean;
}

export type OnAir = Readonly<Record<string, OnAirEntry>>;

/**
 * Reads the seats from their node. Only the key decides whose seat it is. A host has to see everybody, since nobody else
 * can take a seat back.
 */
export const readSeats = (sent: unknown, isHost = false): OnAir =>
  Object.fromEntries(
    Object.entries(Object(sent)).flatMap(([key, one]): [string, OnAirEntry][] => {
      const { type, ...seat } = ModelMapper(Object(one), Seat) ?? {};
      if (!type || !Number(key)) return [];
      const { timestamp } = seat;
      const isHidden = !isHost && isBlocked(key);
      return [[key, isHidden ? { type, timestamp } : { ...seat, type, id: Number(key) }]];
    }),
  );

export const SEATS = 8;

const { GetTicket, OnMic, Mute } = onAirType;

/** Whether somebody sits there, muted or not. */
export const isSeated = (entry?: OnAirEntry) => entry?.type === OnMic || entry?.type === Mute;
/** A granted seat counts as taken before its member arrives. */
export const takesSeat = (entry?: OnAirEntry) => isSeated(entry) || entry?.type === GetTicket;
/** Somebody sits there whom the member has blocked. */
export const isVeiled = (entry: OnAirEntry) => entry.id === undefined && takesSeat(entry);

export const isFull = (onAir: OnAir) => Object.values(onAir).filter(takesSeat).length >= SEATS;

/** The host's entry before the seats are loaded: their place is never free. */
export const ownerOf = ({ id, name, gender, profilePicture }: User): OnAir => ({
  [String(id)]: {
    id,
    username: shortName(name),
    gender,
    avatar: profilePicture?.thumb?.url,
    isHost: true,
    type: GetTicket,
  },
});

/** Everybody on a seat: first the host, then the guests by time. */
export function seated(onAir: OnAir, isHost: (id?: Id) => boolean): OnAirEntry[] {
  const entries = Object.values(onAir);
  const leads = ({ id }: OnAirEntry) => isHost(id);
  return [
    ...entries.filter(leads),
    ...entries
      .filter((entry) => !leads(entry) && takesSeat(entry))
      .sort((a, b) => (a.timestamp ?? 0) - (b.timestamp ?? 0)),
  ];
}

/** All seats, with numbers for the free ones. */
export function seatPlaces(onAir: OnAir, isHost: (id?: Id) => boolean): OnAirEntry[] {
  const taken = seated(onAir, isHost);
  const free = Array.from({ length: Math.max(0, SEATS - taken.length) }, (_, place) => ({
    type: onAirType.Cancel,
    username: Strings.formatString(Strings.angelRadioView_micSeat, taken.length + place + 1),
  }));
  return [...taken, ...free];
}

export const entryOf = (onAir: OnAir, id?: Id): OnAirEntry | undefined => onAir[String(id)];

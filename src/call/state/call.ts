import { SECOND } from '@/core/time/units';
import type { MessageKey } from '@/i18n/languages';
import type { RoomCall } from '@/models/RoomCall';
import type { Bill } from './billing';
import { CallStatus } from './CallStatus';

/** The member's settings for calls. */
export interface Terms {
  /** The member is a paid host. */
  isHost: boolean;
  /** Friends are asked how good the connection was. */
  ratesCalls: boolean;
  /** A paid call can end as a friendship. */
  makesFriends: boolean;
  /** Members who don't answer get a text instead. */
  leavesTexts: boolean;
}

/** A call between two members, as one of them sees it. */
export interface Call {
  readonly terms: Terms;
  readonly isOutgoing: boolean;
  /** The server's record, missing until an outgoing call is placed. */
  readonly roomCall?: RoomCall;
  readonly status: CallStatus;
  /** The text shown with the status. */
  readonly line?: MessageKey;
  /** The start of the status, in milliseconds since 1970, and the whole seconds since. */
  readonly since: number;
  readonly elapsed: number;
  readonly openedAt: number;
  /** The caller hears the ringing tone. */
  readonly isRinging: boolean;
  readonly answeredAt?: number;
  /** When the member joined the voice channel, and the whole seconds since, while they are shown. */
  readonly connectedAt?: number;
  readonly callTime?: number;
  /** A separate clock for charges and decisions, which restarts after a lost connection. */
  readonly talkingSince?: number;
  readonly talkSeconds: number;
  /** The number of half minutes reported to the server. */
  readonly reports: number;
  readonly bill: Bill;
  /** The member has ended the call, and the server is being told. */
  readonly isEnding: boolean;
  /** The voice channel was left for good. */
  readonly isOver: boolean;
  /** The member can be called again. */
  readonly isFree: boolean;
  /** The screen is closed and ignores all events. */
  readonly isClosed: boolean;
  /** The member wants to be friends. */
  readonly hasAgreed: boolean;
  /** The answer of both. */
  readonly outcome?: 'friends' | 'strangers';
  readonly hasReported: boolean;
}

export const openCall = (terms: Terms, now: number, roomCall?: RoomCall): Call => ({
  terms,
  isOutgoing: !roomCall,
  roomCall,
  status: CallStatus.Initial,
  since: now,
  elapsed: 0,
  openedAt: now,
  isRinging: false,
  talkSeconds: 0,
  reports: 0,
  bill: {},
  isEnding: false,
  isOver: false,
  isFree: false,
  isClosed: false,
  hasAgreed: false,
  hasReported: false,
});

/** Paid, or a host's public call. */
export const isProCall = ({ roomCall }: Pick<Call, 'roomCall'>) =>
  roomCall !== undefined && roomCall.mode !== 'normal';

export const wholeSeconds = (from: number, now: number) =>
  Math.max(0, Math.floor((now - from) / SECOND));

export const turn = (call: Call, now: number, status: CallStatus, line?: MessageKey): Call => ({
  ...call,
  status,
  line,
  since: now,
  elapsed: 0,
});

/** Whether a call still rings, on either side. */
export const isOpen = ({ status, isOver }: Call) =>
  !isOver && (status === CallStatus.Initial || status === CallStatus.AcceptCall);

/** The member is in the voice channel, or joining it. */
export const isRunning = ({ answeredAt, isOver, isEnding }: Call) =>
  answeredAt !== undefined && !isOver && !isEnding;

export const hasHost = ({ roomCall }: Call) => Boolean(roomCall?.other?.isAngel);

/** One of the two has ended it, or nobody answered. */
export const hasEnded = ({ call }: RoomCall) => Boolean(call?.hangupTime || call?.stopTime);

import { createSlice } from '@/core/createSlice';
import type { EventName, Events } from '@/core/EventBus';
import { Lifetime } from '@/core/Lifetime';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { SECOND } from '@/core/time/units';
import type { User } from '@/models/User';
import type { ViewFrom } from '@/models/ViewFrom';
import type { Navigator } from '@/platform/navigator/types';
import { runningTime } from '@/platform/runningTime';
import type { GlyphName } from '@/ui/IconSelection';

/** What a live room is opened with. */
export interface RoomEntry {
  /** The host, as the list that led here knows them. */
  user: User;
  isHost?: boolean;
  /** The rooms that members can swipe through, and the index of this one. */
  radioRooms?: readonly User[];
  entryIndex?: number;
  enableSwipe?: boolean;
  /** The host has a birthday around now. */
  birthday?: boolean;
  refetchStreamerList?: () => void;
  /** The member has come from another room, on the same screen. */
  isNext?: boolean;
  viewFrom?: ViewFrom;

  /** What the host has chosen for a new room. */
  roomTopic?: string;
  backgroundImage?: string;
  backgroundPictureId?: Id;
  radioCampaign?: Record<string, unknown>;
  selectedSticker?: Record<string, unknown>;
  isVideoStreaming?: boolean;

  /** The host rejoins a stream, or a guest their seat, that was interrupted, for instance by a crash. */
  isRestore?: boolean;
  roomHistoryId?: Id;
}

/** The state of the room itself, the same for its host and for listeners. */
export interface About {
  /**
   * `refused`: joining has failed. `ended`: the host has left. `over`: the member was the host, and has ended the
   * stream. After these three the screen still shows the room, but nothing in it is live.
   */
  phase: 'entering' | 'open' | 'refused' | 'ended' | 'over';
  /** How the service knows the room; a host's new one has neither until it exists. */
  roomHistoryId?: Id;
  roomName?: string;
  regionId?: number;
  /** How the service knows the member's visit. */
  listenId?: Id;
  /** The project of the voice service that the room's channel belongs to. */
  projectId?: string;
  /** Speaking needs a token of the service's. */
  usesTokens: boolean;

  /** The host's whole record, once it is here. */
  user: User;
  /** Whether the member follows the host. True until it is known, so that nobody is asked to follow for nothing. */
  followUI: boolean;
  roomTopic?: string;
  announcement?: string;
  /** The address that shares the room; empty where there is none, and nothing until that is known. */
  copyLink?: string;
  background?: string;
  panelBackground?: string;
  /** How many listen now. */
  userCount: number;
  isStreamerMute: boolean;
  /** The host's connection has dropped. */
  hostOffline: boolean;
}

/** A toast over the room. */
interface RoomHint {
  icon?: GlyphName;
  title?: string;
  text?: string;
  /** Milliseconds. */
  timeout?: number;
}

/**
 * What belongs to the open room beside this file: messages, seats, gifts and all that members play there. Each subject
 * adds its part here, beside its own code, and to the list in `live/roomParts`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RoomParts {}

/** The live room that the member is in. It lives until they leave, also while it is minimized and has no screen. */
export type LiveRoom = RoomCore & RoomParts;

type Reactions = { [N in EventName]?: (payload: Events[N]) => void };

const HINT_MS = 2_000;

let rooms = 0;

export class RoomCore extends Lifetime {
  /** Another for each visit. */
  readonly number = ++rooms;
  readonly host: User;
  readonly isHost: boolean;
  /** The member can swipe on to other rooms. */
  readonly isSwiped: boolean;
  /** A game hall, whose guests come to play. Among others that members swipe through it is a room like them. */
  readonly isRoyal: boolean;
  readonly about;
  readonly hint = createSlice<{ shown?: RoomHint }>({});
  /** Whole seconds since the member has joined, or since the host has begun. */
  readonly clock = createSlice({ seconds: 0 });
  startedAt = runningTime();
  /** Cans that the member has spent here. */
  spentCredit = 0;
  private hintEnds = () => {};

  constructor(
    readonly entry: RoomEntry,
    /** Of the screen that shows the room. */
    public navigator: Navigator,
  ) {
    super();
    const { user, isHost = false, roomTopic = user.roomTopic } = entry;
    this.host = user;
    this.isHost = isHost;
    this.isSwiped = Boolean(entry.enableSwipe && entry.radioRooms?.length);
    this.isRoyal = Boolean(user.isRoyalRoom) && !this.isSwiped;
    this.about = createSlice<About>({
      phase: 'entering',
      roomHistoryId: entry.roomHistoryId ?? (isHost ? undefined : user.peepRoomHistoryId),
      roomName: isHost ? undefined : user.peepRoomName,
      usesTokens: false,
      user,
      followUI: true,
      roomTopic,
      background: user.backgroundPicture,
      userCount: user.roomConcurrentUsers ?? 0,
      isStreamerMute: false,
      hostOffline: false,
    });
    // Measured from the clock, since timers are throttled in the background.
    this.every(SECOND, () =>
      this.clock.change({ seconds: Math.round((runningTime() - this.startedAt) / SECOND) }),
    );
  }

  isHostedBy = (id?: Id) => sameId(this.host.id, id);

  /** Subscribes to events until the room is left. */
  hear(reactions: Reactions): void {
    for (const [name, react] of Object.entries(reactions)) {
      this.listen(name as EventName, react as (...payload: unknown[]) => void);
    }
  }

  /** Runs once, when the member is in the room. */
  whenOpen(action: () => void): void {
    const stop = this.about.watch(() => {
      if (this.about.get().phase !== 'open') return;
      stop();
      action();
    });
    this.keep({ remove: () => void stop() });
  }

  /** About once a second, also while the app is in the background. */
  everySecond(action: (seconds: number) => void): void {
    const stop = this.clock.watch(() => action(this.clock.get().seconds));
    this.keep({ remove: () => void stop() });
  }

  /**
   * Throttles `react`: it gets the first value at once, and then at most one a period, the newest. Ignores null and
   * undefined.
   */
  throttled<T>(ms: number, react: (value: NonNullable<T>) => void): (value: T) => void {
    let isResting = false;
    let waiting: { value: T } | undefined;
    const tell = (value: T) => {
      if (value != null) react(value as NonNullable<T>);
      isResting = true;
      this.after(ms, () => {
        isResting = false;
        const next = waiting;
        waiting = undefined;
        if (next) tell(next.value);
      });
    };
    return (value) => {
      if (isResting) waiting = { value };
      else tell(value);
    };
  }

  handleShowAppHint = (hint: RoomHint): void => {
    this.hintEnds();
    this.hint.change({ shown: hint });
    this.hintEnds = this.after(hint.timeout ?? HINT_MS, () =>
      this.hint.change({ shown: undefined }),
    );
  };
}

/** Ignores null and undefined, which the database sends for a value that is not set. */
export const ignoringNull =
  <T>(react: (value: NonNullable<T>) => void) =>
  (value: T): void => {
    if (value !== undefined && value !== null) react(value as NonNullable<T>);
  };

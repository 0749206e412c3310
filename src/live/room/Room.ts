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

/** A room as its opener knows it. */
export interface RoomEntry {
  /** The host, as lists have them. */
  user: User;
  isHost?: boolean;
  /** The rooms that a swipe leads to, and the place of this one among them. */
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

  /** A room of the host's that did not end properly goes on. */
  isRestore?: boolean;
  roomHistoryId?: Id;
}

/** What stands in the room's place or head, whoever is in it. */
export interface About {
  /**
   * `refused`: the member could not come in. `ended`: the host has left. `over`: the member was the host, and has ended
   * it. From then on the room is only a picture.
   */
  phase: 'entering' | 'open' | 'refused' | 'ended' | 'over';
  /** How the service knows the room; a host's new one has neither until it exists. */
  roomHistoryId?: Id;
  roomName?: string;
  regionId?: number;
  /** How the service knows the member's visit. */
  listenId?: Id;
  /** The project of the voice service that carries the room's sound. */
  projectId?: string;
  /** The service, and nobody else, decides who may speak here. */
  usesTokens: boolean;

  /** The host's whole record, once it is here. */
  user: User;
  /** Also true until it is known, so that nobody is asked to follow whom they follow. */
  followUI: boolean;
  roomTopic?: string;
  announcement?: string;
  /** Under which others can be led here. */
  copyLink?: string;
  background?: string;
  panelBackground?: string;
  /** How many listen now. */
  userCount: number;
  isStreamerMute: boolean;
  /** The host's connection has dropped. */
  hostOffline: boolean;
}

/** A few words over the room. */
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

/** The room that the member is in. It goes on while its screen is closed, and ends with the visit. */
export type LiveRoom = RoomCore & RoomParts;

type Reactions = { [N in EventName]?: (payload: Events[N]) => void };

const HINT_MS = 2_000;

let rooms = 0;

export class RoomCore extends Lifetime {
  /** Another for each visit. */
  readonly number = ++rooms;
  readonly host: User;
  readonly isHost: boolean;
  readonly about;
  readonly hint = createSlice<{ shown?: RoomHint }>({});
  /** Whole seconds since the member has come, or since the host has begun. */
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
    // Counted from the clock: a hidden page is called less often.
    this.every(SECOND, () =>
      this.clock.change({ seconds: Math.round((runningTime() - this.startedAt) / SECOND) }),
    );
  }

  isHostedBy = (id?: Id) => sameId(this.host.id, id);

  /** What a part of the room does about what it is told. */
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

  /** The first of a quiet time comes at once, then the newest of each period. Nothing is never news. */
  seldom<T>(ms: number, react: (value: NonNullable<T>) => void): (value: T) => void {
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

/** Leaves out the news that there is nothing. */
export const filled =
  <T>(react: (value: NonNullable<T>) => void) =>
  (value: T): void => {
    if (value !== undefined && value !== null) react(value as NonNullable<T>);
  };

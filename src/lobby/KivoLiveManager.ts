import { ApiClient } from '@/api/ApiClient';
import { readReply } from '@/api/readReply';
import { EventBus, removeAll } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { ageOf, type Moment, thisMoment } from '@/core/time/age';
import { MINUTE } from '@/core/time/units';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Live } from '@/core/tracking/TrackingEvents';
import type { User } from '@/models/User';
import { onDeviceEvent } from '@/platform/deviceEvents';
import { request } from '@/platform/http';
import { isIOS } from '@/platform/os';
import { partnerLive } from '@/platform/partnerLive';

declare module '@/core/EventBus' {
  interface Events {
    SignInKivoSuccess: undefined;
    SignInKivoFailed: undefined;
  }
}

/** A stream of the partner product, as its API sends it. */
export interface HotStream {
  liveStreamID: string;
  userID?: string;
  userInfo?: { picture?: string; displayName?: string; region?: string };
  streamerType?: unknown;
  /** The streamer comes from this app. */
  is_ol?: boolean;
  [field: string]: unknown;
}

interface Cell {
  stream?: HotStream;
  is_ol?: boolean;
}

const Status = { Initial: 0, Successful: 1, Failed: 2 } as const;
type Status = (typeof Status)[keyof typeof Status];

const CACHE_MS = 5 * MINUTE;
const JSON_TYPE = { 'Content-Type': 'application/json' };

const isReady = () => Boolean(session.user?.isLiveReady());

/**
 * The partner live product. A module of the phone signs the member in and shows the streams;
 * an API of the partner's tells which of them are hot.
 */
class PartnerLive {
  private status: Status = Status.Initial;
  private cache?: { streams: HotStream[]; madeAt: Moment };
  private subscriptions: { remove(): void }[] = [];

  getStatus() {
    return this.status;
  }

  /** Runs after the sign-in. Does nothing for members without the partner product. */
  async start() {
    const { user } = session;
    if (!partnerLive || !user?.tumoEnabled) return;
    this.unsubscribe();
    this.subscriptions = [
      onDeviceEvent('LiveStart', ({ value }) => quietly(() => reportStart(value))),
      onDeviceEvent('LiveStop', ({ value }) => quietly(() => reportStop(value))),
    ];
    const { subscriptions } = this;
    await this.signIn(user, () => subscriptions !== this.subscriptions);
  }

  /** Makes the account that could not be made by itself, under an id of the member's choice. */
  async join(open_id: string) {
    const { tumo_access_token } = await ApiClient.sharedInstance().registerKivo({ open_id });
    changeUser({ tumoToken: tumo_access_token });
    await this.start();
  }

  /** After a logout the outcome is ignored, so that it can't reach the next member. */
  private async signIn(user: User, isOver: () => boolean) {
    const settle = (status: Status, event: 'SignInKivoSuccess' | 'SignInKivoFailed') => {
      this.status = status;
      EventBus.emit(event);
    };
    const succeed = () => settle(Status.Successful, 'SignInKivoSuccess');

    const tumoToken = user.tumoToken || (await register(user).catch(() => undefined));
    if (isOver()) return;
    if (!tumoToken) return settle(Status.Failed, 'SignInKivoFailed');
    if (tumoToken !== user.tumoToken) changeUser({ tumoToken });
    partnerLive?.signInKivo(tumoToken, () => {
      if (isOver()) return;
      if (!isIOS) return succeed();
      partnerLive?.getOpenID((id) => {
        if (isOver()) return;
        changeUser({ tumoId: id });
        succeed();
      });
    });
  }

  /** The logout calls it. */
  stop() {
    this.unsubscribe();
    this.status = Status.Initial;
    if (isReady()) partnerLive?.signOutKivo();
  }

  private unsubscribe() {
    removeAll(this.subscriptions);
    this.subscriptions = [];
  }

  /** The hot streams, at most five minutes old unless they are to be renewed; none when they cannot be had. */
  async getTumoCell(renew = false): Promise<HotStream[]> {
    const token = session.user?.isLiveReady();
    if (!token || session.user?.hideTumo) return [];
    if (this.cache && !renew && ageOf(this.cache.madeAt) < CACHE_MS) return this.cache.streams;
    try {
      const { body } = await request(`${settings.KIVO_API_URL}/api/v1/cells?tab=hot&region=TW`, {
        headers: { ...JSON_TYPE, 'access-token': token },
      });
      const streams = hotStreams((readReply(body) as { cells: Cell[] }).cells);
      this.cache = { streams, madeAt: thisMoment() };
      return streams;
    } catch {
      return [];
    }
  }

  async isWatchingLive(): Promise<boolean> {
    const [watching = false] = (isReady() && (await partnerLive?.isWatchingLive())) || [];
    return watching;
  }

  enterLiveWithId(id: string) {
    partnerLive?.enterLiveWithId(id);
  }

  enterLives(streams: readonly HotStream[], index: number) {
    partnerLive?.enterLivesWithArray(streams, index);
  }

  closeLiveStream() {
    if (isReady()) partnerLive?.closeLiveStream();
  }
}

/** The streams of people; others are of a kind that the app cannot open. */
const hotStreams = (cells: readonly Cell[]) =>
  cells.flatMap(({ stream, is_ol }) => (stream?.streamerType === 0 ? [{ ...stream, is_ol }] : []));

/** Makes the member's account at the partner. */
async function register({ id }: User) {
  const account = await ApiClient.sharedInstance().registerKivo({ open_id: `ol_${id}` });
  return account.tumo_access_token;
}

async function reportStart(live_stream_id: string) {
  EventTracker.trackEvent(Live.StartLiveSuccess, { live_stream_id });
  const [stream] = (await partnerLive?.getLiveStreamInfo(live_stream_id)) ?? [];
  await ApiClient.sharedInstance().startLiveStream({ stream: JSON.stringify(stream) });
}

async function reportStop(liveStreamId: string) {
  EventTracker.trackEvent(Live.StopLive, { live_stream_id: liveStreamId });
  await ApiClient.sharedInstance().stopLiveStream({ liveStreamId });
}

let instance: PartnerLive | undefined;
forgetAtLogout(() => instance?.stop());

export const KivoLiveManager = {
  Status,
  shareInstance() {
    instance ??= new PartnerLive();
    return instance;
  },
};

import { readReply } from '@/api/readReply';
import { NativeBridge } from '@/core/NativeBridge';
import { afterLiveRoom } from '@/core/session/liveRoom';
import { settings } from '@/core/settings';
import { ageOf, type Moment, thisMoment } from '@/core/time/age';
import { MINUTE } from '@/core/time/units';
import { request } from '@/platform/http';
import { isIOS } from '@/platform/os';
import { tellListening } from '../../detail/listening';

/** A live stream of Wave, an audio service outside the app. */
export interface WaveLive {
  id: number | string;
  title?: string;
  now_viewer_count?: number;
  streamer?: { name?: string; avatar_url?: string };
}

interface Page {
  data: WaveLive[];
  /** Names the next page; empty when there is none. */
  cursor?: string;
}

const CACHE_MS = 5 * MINUTE;
let cache: { list: readonly WaveLive[]; madeAt: Moment } | undefined;

async function fetchPage(cursor = ''): Promise<Page> {
  const { body } = await request(
    `${settings.WAVE_API_URL}/api/v1/lives?cursor=${encodeURIComponent(cursor)}`,
    { headers: { 'Content-Type': 'application/json' } },
  );
  return readReply(body) as Page;
}

/** The current lives, cached for five minutes; none after a failure. */
export async function getWaveCell(): Promise<readonly WaveLive[]> {
  if (cache && ageOf(cache.madeAt) < CACHE_MS) return cache.list;
  try {
    const { data, cursor } = await fetchPage();
    const list = [...data, ...(cursor ? (await fetchPage(cursor)).data : [])];
    cache = { list, madeAt: thisMoment() };
    return list;
  } catch {
    return [];
  }
}

/** An iPhone shows the page in its own browser; elsewhere it goes on playing while the member reads. */
export function openWave({ id }: WaveLive): void {
  const url = `${settings.WAVE_PAGE_URL}/lives-ol/${id}`;
  if (isIOS) NativeBridge.showSafari(url);
  else afterLiveRoom(() => tellListening({ url }));
}

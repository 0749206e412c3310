import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import type { AppConfig } from '@/core/config/AppConfig';
import type { CustomRewardSetting, LiveReward } from '@/core/decorations/LiveReward';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { reportFailure } from '@/core/tracking/reportFailure';
import { onNetworkReturn } from '@/platform/network';
import { Unreached } from '@/platform/SpokenError';
import { configurationDatabase, liveDatabase } from './database/databases';
import { readLiveReward } from './decorations/readOwned';

declare module '@/core/EventBus' {
  interface Events {
    /** The session has the configuration. */
    FirebaseConfigIsReady: undefined;
    /** No source of the configuration could be read. */
    SkipFirebaseConfig: undefined;
  }
}

const PATIENCE_MS = 5_000;

/** The published version of the files, once it is known. */
let version: number | undefined;
let asking: Promise<void> | undefined;

async function askForVersion(): Promise<void> {
  try {
    const info = await rejectAfter(
      PATIENCE_MS / 1000,
      fetchJson(settings.CONFIG_INFO_URL, Date.now()),
    );
    version = (info as { lastUpdateAt?: number }).lastUpdateAt;
  } catch {
    // The next file tries again.
  }
  asking = undefined;
}

export async function getFirebaseConfigTimestamp(): Promise<number> {
  if (!version) {
    asking ??= askForVersion();
    await asking;
  }
  // The current time in each request bypasses all caches.
  return version ?? Date.now();
}

/** A reply with an `error` means that the file is missing. */
async function fetchJson(address: string, time: number): Promise<unknown> {
  const json = await ApiClient.sharedInstance().fetchDataByEndpoint(`${address}?t=${time}`);
  if ((json as { error?: unknown } | null)?.error) throw new Error(`There is no ${address}`);
  return json;
}

async function fetchFile(name: string): Promise<unknown> {
  try {
    return await fetchJson(
      `${settings.CONFIG_FILES_URL}/${name}`,
      await getFirebaseConfigTimestamp(),
    );
  } catch (error) {
    reportFailure(name, error);
    throw error;
  }
}

/** The database's answer, or undefined if it is late. A later answer still takes effect. */
const inTime = <T>(answer: Promise<T>, onLate = () => {}) =>
  new Promise<T | undefined>((resolve, reject) => {
    const timer = setTimeout(() => {
      onLate();
      resolve(undefined);
    }, PATIENCE_MS);
    answer.finally(() => clearTimeout(timer)).then(resolve, reject);
  });

const skipConfig = () => EventBus.emit('SkipFirebaseConfig');

/** Screens would fail on a list with a hole. */
function withoutHoles(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((item) => item != null).map(withoutHoles);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, withoutHoles(part)]));
}

function keepConfig(config: unknown) {
  session.config = (withoutHoles(config) ?? undefined) as AppConfig | undefined;
  EventBus.emit('FirebaseConfigIsReady');
  return session.config;
}

async function publishedConfig(): Promise<AppConfig | undefined> {
  const file = await fetchFile('config.json');
  if (!file) throw new Error('The configuration is empty.');
  return keepConfig(file);
}

/** An app that was started offline loads the rest at the next connection. */
function loadOnReturn(): void {
  const networkReturn = onNetworkReturn(async () => {
    networkReturn.remove();
    // Loaded last, since it reports that everything is there.
    await Promise.allSettled([getLiveReward(), getLiveCustomRewardSetting()]);
    quietly(getDefaultConfig);
  });
}

/** The launch picture is shown meanwhile. */
const FILE_SECONDS = 3;

/** Loads the remote configuration: the published file or, where that is late or missing, the copy in the database. */
export async function getDefaultConfig(): Promise<AppConfig | undefined> {
  const file = publishedConfig();
  file.catch((error) => {
    if (error instanceof Unreached) loadOnReturn();
  });
  try {
    return await rejectAfter(FILE_SECONDS, file);
  } catch {
    // Falls back to the copy. A late file is still kept.
  }
  const copy = configurationDatabase.child('app').read();
  const kept = copy.then(keepConfig, (error) => {
    skipConfig();
    throw error;
  });
  return inTime(kept, skipConfig);
}

/** The decorations that members own. Without the file they stay as they were. */
export async function getLiveReward(): Promise<LiveReward | undefined> {
  try {
    session.liveReward = readLiveReward(await fetchFile('reward.json'));
    return session.liveReward;
  } catch {
    return undefined;
  }
}

function keepChoices(choices: unknown) {
  session.appLiveCustomReward = (choices ?? {}) as CustomRewardSetting;
  return session.appLiveCustomReward;
}

/** The decorations that members have chosen: the published file or, without it, the database. */
export async function getLiveCustomRewardSetting(): Promise<CustomRewardSetting | undefined> {
  try {
    return keepChoices(await fetchFile('custom_reward_setting.json'));
  } catch {
    return inTime(liveDatabase.child('radio_user_custom_reward').read().then(keepChoices));
  }
}

import { storage } from '@/platform/storage';
import { Constants } from './Constants';
import { setAsyncStorageItem } from './keep';
import { NativeBridge } from './NativeBridge';
import { session } from './session/state';
import { EventTracker } from './tracking/EventTracker';

/** The experiments that the platform's remote configuration can switch on: each question and its flag. */
const RemoteConfigKeys = {
  isAurixWeeklyPlanEnable: 'enable_aurix_weekly_plan',
  isSpotlightEnable: 'enable_spotlight',
  isVipIntroPlan: 'vip_intro_plan',
  isMatchRecordWithProfileEnable: 'match_record_with_profile',
  isVoiceTypeFilterEnable: 'enable_voicetype_filter',
  isBoostWithoutDialogEnable: 'boost_without_dialog',
  isPremiumAurixPaywallEnable: 'enable_new_premium_aurix_paywall',
  isBackToSchoolCampaignEnable: 'enable_back_to_school_campaign',
  isNewNewbiePaywall: 'enable_new_newbie_paywall',
  isPremiumAurixWeeklyPlanEnable: 'enable_premium_aurix_weekly_plan',
} as const;

const names = Object.values(RemoteConfigKeys);
/** By flag name. The service sends flags as the texts "0" and "1". */
const values: Record<string, unknown> = Object.fromEntries(names.map((name) => [name, false]));

const isOn = (name: string) => () => Boolean(Number(values[name]));
const questions = Object.fromEntries(
  Object.entries(RemoteConfigKeys).map(([question, name]) => [question, isOn(name)]),
) as Record<keyof typeof RemoteConfigKeys, () => boolean>;

const readRecord = async (key: string): Promise<Record<string, unknown>> =>
  JSON.parse((await storage.get(key)) ?? '{}');

const manager = {
  ...questions,

  /** Takes over the values of the last start, then fetches new ones. Nobody waits for either. */
  async initFirebaseRemoteConfig() {
    // Unreadable values leave every experiment off.
    Object.assign(values, await readRecord(Constants.REMOTE_CONFIG_VALUES).catch(() => ({})));
    NativeBridge.initFirebaseRemoteConfig(names, (fetched) => {
      for (const name of names) if (fetched?.[name]) values[name] = fetched[name];
      setAsyncStorageItem(Constants.REMOTE_CONFIG_VALUES, values);
    });
  },

  /** Reports what the signed-in member sees, once for each member and change. */
  async checkConfigIsTracked() {
    const id = session.user?.id;
    if (!id) return;
    const configValues = JSON.stringify(values);
    try {
      const tracked = await readRecord(Constants.REMOTE_CONFIG_TRACK);
      if (tracked[id] === configValues) return;
      const next = JSON.stringify({ ...tracked, [id]: configValues });
      await storage.set(Constants.REMOTE_CONFIG_TRACK, next);
      new EventTracker().remoteConfig({ configValues });
    } catch {
      // The next sign-in tries again.
    }
  },
};

export const RemoteConfigManager = { sharedInstance: () => manager };

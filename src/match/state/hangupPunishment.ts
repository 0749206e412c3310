import { session } from '@/core/session/state';
import { getTimePeriodFromNow } from '@/core/time/periods';
import { serviceNow } from '@/core/time/serviceClock';
import { storage } from '@/platform/storage';
import type { CallType } from './MatchTabEnums';
import { announce } from './matchSteps';

/** Repeated early hang-ups block members for a while: settings and storage keys for each kind of match. */
const kinds = {
  normal: {
    config: () => session.user?.matchPunishmentConfig,
    announcement: 'onMatchPunishment',
    countKey: 'HANGUP_TIME_KEY',
    barKey: 'PUNISHMENT_TIME_KEY',
    hintKey: 'PUNISHMENT_HINT_STEP_KEY',
  },
  group: {
    config: () => session.user?.groupMatchPunishmentConfig,
    announcement: 'onGroupMatchPunishment',
    countKey: 'GROUP_HANGUP_TIME_KEY',
    barKey: 'GROUP_PUNISHMENT_TIME_KEY',
    hintKey: 'GROUP_PUNISHMENT_HINT_STEP_KEY',
  },
} as const satisfies Record<CallType, unknown>;

interface Count {
  hangupTimes: number;
  /** Milliseconds since 1970. */
  lastHangUpTime?: number;
}

/** A damaged record counts as zero, and is replaced later. */
async function storedCount(type: CallType): Promise<Count> {
  const text = await storage.get(kinds[type].countKey).catch(() => null);
  try {
    const { hangupTimes, lastHangUpTime } = Object(JSON.parse(text ?? '{}'));
    return { hangupTimes: Number(hangupTimes) || 0, lastHangUpTime };
  } catch {
    return { hangupTimes: 0 };
  }
}

const store = (key: string, value: string) => storage.set(key, value).catch(() => {});
const storeCount = (type: CallType, count: Count) =>
  store(kinds[type].countKey, JSON.stringify(count));

/** The last length applies to all further hang-ups. */
async function bar(type: CallType, hangupTimes: number, seconds: readonly number[] = []) {
  const length = seconds[Math.min(hangupTimes, seconds.length) - 1] ?? 0;
  if (length <= 0) return;
  await store(kinds[type].barKey, String(serviceNow() + length * 1000));
  announce(kinds[type].announcement);
}

/** Warnings shown once per device, each at its own count. */
const hints: readonly { after: string | null; at: number; step: string }[] = [
  { after: null, at: 2, step: 'DID_SHOW_DIALOG_1' },
  { after: 'DID_SHOW_DIALOG_1', at: 3, step: 'DID_SHOW_DIALOG_2' },
];

export const hangupPunishment = {
  /** Counts an early hang-up and answers how many there are in this cycle. */
  async addHangupTimes(type: CallType): Promise<number | undefined> {
    const config = kinds[type].config();
    if (!config?.enabled) return;
    const { hangupTimes, lastHangUpTime } = await storedCount(type);
    const isNewCycle = getTimePeriodFromNow(lastHangUpTime) > (config.refresh_cycle ?? 0);
    const count = isNewCycle ? 1 : hangupTimes + 1;
    await storeCount(type, { hangupTimes: count, lastHangUpTime: serviceNow() });
    void bar(type, count, config.punishment);
    return count;
  },

  /** Takes back a hang-up that the member explained by a report. */
  async minusHangupTimes(type: CallType): Promise<void> {
    if (!kinds[type].config()?.enabled) return;
    const count = await storedCount(type);
    await storeCount(type, { ...count, hangupTimes: count.hangupTimes - 1 });
  },

  clearHangupRecord(type: CallType): void {
    if (kinds[type].config()?.enabled) store(kinds[type].countKey, '0');
  },

  /** The end of the block, in milliseconds since 1970. */
  async getPunishmentTime(type: CallType): Promise<number | undefined> {
    if (!kinds[type].config()?.enabled) return;
    const time = await storage.get(kinds[type].barKey).catch(() => null);
    return time === null ? undefined : Number(time);
  },

  async shouldShowHangupHint(type: CallType): Promise<boolean> {
    const { hintKey } = kinds[type];
    const shown = await storage.get(hintKey).catch(() => undefined);
    const { hangupTimes } = await storedCount(type);
    const due = hints.find(({ after, at }) => after === shown && at === hangupTimes);
    if (due) await store(hintKey, due.step);
    return due !== undefined;
  },
};

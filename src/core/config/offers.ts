/*
 * Reads the membership page, the top-up list's limits and the reward dialogs from the session's
 * configuration, and decides when two dialogs may appear. The reward dialog notes its own showing
 * in the session and in storage, while the one for promoted users is only asked about here and
 * must be noted through `savePromoteUsersDialog`.
 */
import { serviceNow } from '@/core/time/serviceClock';
import { storage } from '@/platform/storage';
import { isInJP } from '../session/languages';
import { session } from '../session/state';

interface RewardDialog {
  enabled?: boolean;
  title?: string;
  desc?: string;
}

export interface OfferConfig {
  line_vip_block_url?: string;
  line_vip_block_url_jp?: string;
  coin_reward_dialog?: RewardDialog;
  jp_reward_dialog?: RewardDialog;
  topped_up_list_config?: { all_limit: number; latest_limit: number; pagination: boolean };
}

/** The outside page on which a membership is bought. */
export const getLineVipURL = () =>
  isInJP() ? session.config?.line_vip_block_url_jp : session.config?.line_vip_block_url;
export const getLineVipBlockURL = getLineVipURL;

export const getToppedUpListConfig = () =>
  session.config?.topped_up_list_config ?? { all_limit: 36, latest_limit: 6, pagination: false };

const ifEnabled = (dialog?: RewardDialog) => (dialog?.enabled ? dialog : false);

export const getCoinRewardDialog = () => ifEnabled(session.config?.coin_reward_dialog);
export const getJPRewardDialog = () => session.config?.jp_reward_dialog ?? false;

const JP_REWARD_DIALOG = 'JPRewardDialog';

/** At most once in a run and once a day. */
export async function shouldShowJPRewardDialog(): Promise<boolean> {
  const { alreadyShowJPRewardDialog, config } = session;
  if (alreadyShowJPRewardDialog || !isInJP() || !config?.jp_reward_dialog?.enabled) return false;
  // Set before the first wait, so a second call during the storage read already gets false. It
  // stays set even when storage fails.
  session.alreadyShowJPRewardDialog = true;
  try {
    const shown = await storage.get(JP_REWARD_DIALOG);
    if (shown && isSameDay(new Date(Number(shown)), new Date())) return false;
    await storage.set(JP_REWARD_DIALOG, String(Date.now()));
    return true;
  } catch {
    // Whether it was shown today is unknown, so it stays away.
    return false;
  }
}

const isSameDay = (a: Date, b: Date) =>
  a.getMonth() === b.getMonth() && a.getDate() === b.getDate();

const PROMOTE_USERS_DIALOG = 'last_expose_users_prompt';
const PROMOTE_USERS_DAYS = 3;

export async function shouldShowPromoteUsersDialog(): Promise<boolean> {
  const shown = await storage.get(PROMOTE_USERS_DIALOG);
  if (!shown) return true;
  // Shown on the 1st at 10:00, it is due again just after 10:00 on the 4th.
  const next = new Date(shown);
  next.setDate(next.getDate() + PROMOTE_USERS_DAYS);
  return serviceNow() > next.getTime();
}

/**
 * Call it once the dialog is shown; until then each question is answered from the older date. The
 * ISO text is what `new Date(shown)` reads back.
 */
export const savePromoteUsersDialog = () =>
  storage.set(PROMOTE_USERS_DIALOG, new Date(serviceNow()).toISOString());

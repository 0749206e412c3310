import { useRef, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { Mission } from '@/api/routes/rewards';
import { isRefusal } from '@/api/ServerError';
import { RewardedAdManager } from '@/core/ads/RewardedAdManager';
import { payOnce } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { session } from '@/core/session/state';
import { today } from '@/core/time/dates';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';

const client = ApiClient.sharedInstance();

const sign = async () => (await client.fetchAdRedeemSign()).sign;

const countPearls = () => quietly(renewUser);

const pearlsIn = ({ rewards = [] }: Mission) =>
  rewards.reduce(
    (sum, { reward_type, reward_info }) =>
      reward_type === 'pearl' ? sum + Number(reward_info?.amount ?? 0) : sum,
    0,
  );

interface Reactions {
  /** The service has answered: with the pearls that have come, or without any. */
  onClaimed: (pearls?: number) => void;
  onFailed: () => void;
}

/** The rewards for coming today, and for the videos that the member watches on top. */
export function useDailyMission(mission: Mission, wasClaimed: boolean, reactions: Reactions) {
  const [isClaimed, setClaimed] = useState(wasClaimed);
  const claiming = useOneAtATime();
  const watching = useOneAtATime();
  const [isVideoPaid, setVideoPaid] = useState(false);
  const isOwed = useRef(false);
  const tried = useRef<string>(undefined);
  const videoPearls = session.user?.loginMissionEnabledConfig?.advertise_redeem_pearl_amount ?? 0;

  async function claim() {
    setClaimed(true);
    try {
      const { is_success } = await payOnce(
        client.accomplishMission,
        [{ rule_condition: 'app_login' }],
        { which: today(), arrive: () => setClaimed(true) },
      );
      countPearls();
      // Otherwise they have come before, and the answer was lost or went to another phone.
      reactions.onClaimed(is_success ? pearlsIn(mission) : undefined);
    } catch (error) {
      setClaimed(false);
      Alerts.failure(error);
      reactions.onFailed();
    }
  }

  function endVideo(isPaid: boolean) {
    isOwed.current = false;
    tried.current = undefined;
    if (!isPaid) return Alerts.alert(Strings.tryAgainLater);
    countPearls();
    setVideoPaid(true);
  }

  /**
   * Each video is paid with a signature of its own, which is on its way while the video runs. Pearls that could not be
   * had after a video come with the next press, with the same signature: those of a lost answer have come already.
   */
  async function watch() {
    const signing = tried.current ?? sign().catch(() => undefined);
    try {
      isOwed.current ||= await RewardedAdManager.sharedInstance().show();
      if (!isOwed.current) return;
      const isRepeated = Boolean(tried.current);
      tried.current = (await signing) ?? (await sign());
      const { success = false } = await payOnce(client.adRedeem, [{ sign: tried.current }], {
        arrive: () => endVideo(true),
      });
      endVideo(success || isRepeated);
    } catch (error) {
      if (isRefusal(error)) tried.current = undefined;
      Alerts.failure(error);
    }
  }

  return {
    isClaimed,
    isClaiming: claiming.isBusy,
    claim: () => !isClaimed && claiming.once(claim),
    videoPearls,
    isWatching: watching.isBusy,
    watch: () => watching.once(watch),
    isVideoPaid,
    seeReward: () => setVideoPaid(false),
  };
}

/*
 * Lists the rewards that can be earned by watching a video and marks those earned during this
 * visit. A press passes through once to watch, which hands finish to earnByVideo as the claim: the
 * video comes first, then the request to the service, then the mark on the row and an alert. A
 * rejected claim skips the last two and ends in the failure alert instead.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import type { Reward } from '@/api/routes/rewards';
import { VideoUnit } from '@/core/ads/RewardedAdManager';
import { renewUser } from '@/core/renewUser';
import { updateUserCoin } from '@/core/session/member';
import { RewardedBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { EmptyState } from '@/ui/EmptyState';
import { LateOverlay } from '@/ui/LateOverlay';
import { Loaded } from '@/ui/Loaded';
import { RowSkeleton } from '@/ui/RowSkeleton';
import { SceneContainer } from '@/ui/SceneContainer';
import { RewardRow, ROW, SIZE } from '../components/RewardRow';
import { earnByVideo } from '../state/claims';

const client = ApiClient.sharedInstance();

/**
 * Runs as the claim inside earnByVideo, so a rejection here leaves the reward owed and the next
 * press calls it again without a video. An answer without coin leaves the shown balance as it was.
 */
async function finish({ id, reward_type }: Reward): Promise<void> {
  const { coin } = await client.finishReward(id);
  if (coin !== undefined) updateUserCoin(coin);
  // By now the service has accepted the reward. A failed renewal is swallowed, because passing it
  // on would keep the reward owed and send finishReward a second time.
  if (reward_type === 'vip') await renewUser().catch(() => {});
}

/** Today's rewards for watching videos. */
export default function RewardedView({ navigator }: ScreenProps<'views.RewardedView'>) {
  const { buttonClickEvent } = useScreenTracking('RewardedView');
  const reply = useReply(() => client.fetchRewards());
  // Ids earned since this screen was opened. They lie over the fetched list, so a row changes
  // without another request.
  const [redeemed, setRedeemed] = useState<readonly unknown[]>([]);
  const { isBusy, once } = useOneAtATime();

  async function watch(reward: Reward) {
    const { id, reward_type, amount, desc } = reward;
    buttonClickEvent(RewardedBtn.WatchRewardedAd);
    // The set of owed rewards is shared with other screens, so the prefix keeps these keys apart:
    // id 5 becomes 'daily 5', which can't meet the favour key 'ad'. A video that was closed early
    // answers false, and the row stays as it is with no alert.
    if (!(await earnByVideo(`daily ${id}`, VideoUnit.Rewards, () => finish(reward)))) return;
    // Marked before the dialog is loaded, so the row is right even if loading the catalog fails.
    setRedeemed((ids) => [...ids, id]);
    const isCans = reward_type === 'cans';
    // The amount is put into the sentence for cans only; other types show the service's own
    // description.
    const title = isCans ? Strings.formatString(Strings.rewardedView_getCans, amount) : desc;
    (await catalog()).alert(title, '', { text: Strings.ok }, navigator);
  }

  return (
    <SceneContainer>
      <Loaded reply={reply} skeleton={<RowSkeleton face={SIZE} height={ROW} />}>
        {(rewards) =>
          rewards.length === 0 ? (
            <EmptyState picture="img_dialog_yawn" title={Strings.rewardedView_empty} />
          ) : (
            <ScrollView>
              {rewards.map((reward) => (
                <RewardRow
                  key={reward.id}
                  reward={reward}
                  isRedeemed={redeemed.includes(reward.id)}
                  onPress={() => void once(() => watch(reward)).catch(Alerts.failure)}
                />
              ))}
            </ScrollView>
          )
        }
      </Loaded>
      {isBusy && <LateOverlay />}
    </SceneContainer>
  );
}

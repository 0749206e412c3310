import { session } from '../session/state';
import { attempt } from '../tracking/reportFailure';
import { initLiveCustomReward } from './defaults';
import { RewardParser } from './RewardParser';

/** Gives the members of the signed-in member's region their badges and decorations. Without them names stay plain. */
export const showDecorations = () =>
  attempt('Decorations', async () => {
    session.config = RewardParser.rewardParser();
    await initLiveCustomReward();
  });

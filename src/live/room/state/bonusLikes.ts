import { session } from '@/core/session/state';
import { decorationRegion } from '@/realtime/decorations/ownChoice';

/** The likes with which a room begins because of the frame that its host wears. */
export function bonusLikes(): number {
  const region = decorationRegion();
  const id = session.user?.id;
  if (!region || id === undefined) return 0;
  const worn = session.appLiveCustomReward[region]?.[id]?.frames;
  const frame = session.liveReward?.[region]?.[id]?.frames?.find((one) => one.id === worn);
  const bonus = session.streamerDecoationBonusFrames.find(({ name }) => name === frame?.text);
  return (frame && bonus?.count) || 0;
}

/*
 * Picks the sample that suits a kind and fills it from what is owned and worn: some pictures by
 * matching offers with choices, the avatar frame and the message through wornDecorations. It keeps
 * no state of its own, so a changed worn record shows at the next render.
 */
import type { ChoiceRecord, RewardRecord } from '@/core/decorations/LiveReward';
import { wornDecorations } from '@/core/decorations/wornDecorations';
import { isWorn, offersOf } from '../state/choosing';
import type { Kind } from '../state/kinds';
import { JoinEffect } from './JoinEffect';
import { OwnCard } from './OwnCard';
import { OwnFace } from './OwnFace';
import { OwnMessage } from './OwnMessage';
import { OwnPanel } from './OwnPanel';
import { RoomSticker } from './RoomSticker';

interface StageProps {
  kind: Kind;
  owned: RewardRecord;
  worn: ChoiceRecord;
  /** The words on the room's sticker. */
  hostText: string;
}

/** The member in what they try on, where others will see it. */
export function Stage({ kind, owned, worn, hostText }: StageProps) {
  // Keeps the order of the offers, so badges on the card follow that order and not the order of
  // pressing.
  const on = (other: Kind) => offersOf(other, owned).filter((offer) => isWorn(other, offer, worn));
  const urlOf = (other: Kind) => on(other)[0]?.url;
  const look = wornDecorations(owned, worn);
  const frame = look.panel_avatar_border;
  switch (kind) {
    case 'user_join':
      return <JoinEffect effect={on(kind)[0]} frame={frame} />;
    case 'streamer_avatar':
      return <OwnFace size={112} frame={frame} />;
    case 'streamer_sticker':
      return <RoomSticker url={urlOf(kind)} words={hostText} />;
    case 'streamer_panel_background':
      return <OwnPanel background={urlOf(kind)} frame={frame} />;
    // These three share one card, so trying on one shows it together with what is worn of the
    // others.
    case 'streamer_badge':
    case 'frames':
    case 'tag':
      return (
        <OwnCard
          size={152}
          frame={urlOf('frames')}
          tag={urlOf('tag')}
          badges={on('streamer_badge').map(({ url = '' }) => url)}
        />
      );
    // Left here are user_badge, user_message_background and user_message_border, which all show on
    // a message.
    default:
      return <OwnMessage look={look} />;
  }
}

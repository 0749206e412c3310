import { Image, StyleSheet } from 'react-native';
import type { Id } from '@/core/session/state';
import { ImageAssets } from '@/ui/images';
import { useRoom } from '../../room/useRoom';
import { seated } from '../seating';
import { giftPlace } from '../state/giftPlace';

const frames = [
  ImageAssets.img_live_pk_0st,
  ImageAssets.img_live_pk_1st,
  ImageAssets.img_live_pk_2st,
];
/** The wreath's width, by that of the face. */
const WIDER = 72 / 64;

/** In an event about this room, a wreath for those on seats with the most gifts. */
export function Medal({ id, size }: { id: Id; size: number }) {
  const { seats, gifts, leaders, isHostedBy } = useRoom();
  const isCounted = leaders.usePart(({ isEventRoom }) => isEventRoom);
  const place = gifts.totals.usePart(({ giftReceivers }) =>
    giftPlace(id, seated(seats.get().onAir, isHostedBy), giftReceivers),
  );
  const frame = place === undefined ? undefined : frames[place];
  if (!isCounted || !frame) return null;
  const width = size * WIDER;
  const edge = (size - width) / 2;
  return (
    <Image
      source={frame}
      aria-hidden
      style={[styles.frame, { width, height: width, top: edge, start: edge }]}
    />
  );
}

const styles = StyleSheet.create({ frame: { position: 'absolute', pointerEvents: 'none' } });

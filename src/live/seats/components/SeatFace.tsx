/*
 * Draws a face in two layers. StillFace needs only the entry, and so also works before a room is
 * joined. SeatFace adds a ring that follows the voices and the emoji being played, both of them
 * read from the room or its entries.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import { roomFace } from '../../room/roomFace';
import { useRoom } from '../../room/useRoom';
import { isVeiled, type OnAirEntry, onAirType } from '../seating';
import { SeatEmoji } from './SeatEmoji';

/**
 * Taken off on both sides of the picture, so a face of size 64 holds an image of 60 inside the
 * ring.
 */
const RING = 2;

interface SeatFaceProps {
  entry: OnAirEntry;
  /** Includes the ring. */
  size: number;
}

/** The member on a seat, with a ring while they speak. */
export const SeatFace = ({ entry, size }: SeatFaceProps) => (
  <StillFace entry={entry} size={size} ring={<Ring entry={entry} />}>
    <SeatEmoji name={entry.sendEmoji || undefined} />
  </StillFace>
);

interface StillFaceProps extends SeatFaceProps {
  /**
   * Without one a plain ring of the same width is drawn, so live and still faces look alike in
   * silence. It is mounted only if the entry has an id.
   */
  ring?: ReactNode;
  children?: ReactNode;
}

/** The member on a seat, or a free place. Of whoever was blocked it shows only that the seat is taken. */
export function StillFace({ entry, size, ring, children }: StillFaceProps) {
  // A free place and a veiled member both lack an id. This tells them apart and chooses between
  // the microphone and the cat's head.
  const isTaken = isVeiled(entry);
  const inner = size - 2 * RING;
  return (
    <View style={[styles.seat, { width: size, height: size }]}>
      {entry.id === undefined ? (
        <View style={[styles.round, isTaken ? styles.taken : styles.free]}>
          <Icon
            name={isTaken ? 'icon_cathead' : 'icon_mic'}
            size={isTaken ? 28 : 20}
            color={text.faint}
          />
        </View>
      ) : (
        <>
          {ring ?? <View style={[styles.round, styles.ring]} />}
          <Image source={roomFace(entry)} style={[styles.face, { width: inner, height: inner }]} />
          {children}
        </>
      )}
    </View>
  );
}

/** Separate, as voices change several times a second: redraws nothing else. */
function Ring({ entry: { id, type } }: { entry: OnAirEntry }) {
  // The list of voices has the member's own as "0" and others by id. It holds text, so a number
  // would never be found in it.
  const voice = equalMe({ id }) ? '0' : String(id);
  // Only whether this one voice is included is picked out. A muted member's ring stays plain even
  // if they are in the list.
  const isHeard = useRoom().seats.speaking.usePart((ids) => ids.includes(voice));
  return (
    <View style={[styles.round, styles.ring, isHeard && type !== onAirType.Mute && styles.heard]} />
  );
}

const { olGreen, radius, surface, text } = getTheme();
const styles = StyleSheet.create({
  seat: { alignItems: 'center', justifyContent: 'center' },
  round: { ...StyleSheet.absoluteFill, borderRadius: radius.round },
  free: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: text.faint,
    backgroundColor: surface.fill,
  },
  taken: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: surface.fill,
  },
  ring: { borderWidth: RING, borderColor: 'rgba(255,255,255,0.3)' },
  heard: { borderColor: olGreen, boxShadow: `0 0 10px 2px ${olGreen}` },
  face: { borderRadius: radius.round },
});

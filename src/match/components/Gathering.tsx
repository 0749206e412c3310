import { useDeferredValue, useEffect } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { useUser } from '@/core/useUser';
import type { User } from '@/models/User';
import { Glide } from '@/platform/glide';
import { Loop } from '@/platform/loop';
import { type Pose, rest } from '@/platform/movement/Pose';
import { Entering } from '@/ui/dialogs/Entrance';
import { faceOf } from '@/ui/faceOf';
import { dusk, ember } from '@/ui/light';
import { RadarMap } from '../location/RadarMap';
import { useOnlineMembers } from '../state/onlineMembers';
import { searched } from './scene';

interface Orbit {
  /** The distance from the middle, by the scene's half height. */
  radius: number;
  faces: readonly number[];
  turnMs: number;
  /** Degrees; negative turns run counterclockwise. */
  turn: 360 | -360;
}

/** The orbits with the sizes of their faces, for a scene 400 points high. */
const orbits: readonly Orbit[] = [
  { radius: 0.56, faces: [46, 40, 50], turnMs: 90_000, turn: 360 },
  { radius: 0.86, faces: [54, 46, 56, 40, 52], turnMs: 150_000, turn: -360 },
];

/** Below this half height, faces on the inner orbit would cover those on the outer one. */
const ROOM_FOR_ALL = 115;

/** The sizes of the voice's rings when animations are off, as shares of half the scene's height. */
const ripples = [0.84, 1.3, 1.76];
const RIPPLE_MS = 4_200;
const LOOK_MS = 1_600;
const LEAN_MS = 900;

interface GatheringProps {
  /** The middle of the scene and half its height. */
  middle: number;
  reach: number;
  isSeeking: boolean;
}

/**
 * The members online, moving on orbits around a glow. During the search the member's face is in the middle, rings
 * spread from it, and the other faces light up in turn.
 */
export function Gathering({ middle, reach, isSeeking }: GatheringProps) {
  const me = useUser();
  // Deferred: a finger may be about to press.
  const people = useDeferredValue(useOnlineMembers().rows);
  const leaning = (idle: Pose, sought: Pose) => ({ to: isSeeking ? sought : idle, ms: LEAN_MS });
  const size = reach * 0.58;
  useEffect(() => {
    if (isSeeking) searched.set({ middle, size });
  }, [isSeeking, middle, size]);

  const scale = Math.max(0.6, Math.min(1.1, reach / 200));
  const around = (size: number): ViewStyle => ({
    position: 'absolute',
    top: middle - size / 2,
    alignSelf: 'center',
    width: size,
    height: size,
  });
  let taken = 0;
  return (
    <View aria-hidden style={styles.scene}>
      <Glide {...leaning({ opacity: 0.75 }, rest)} style={[around(reach * 4), dusk]} />
      <Glide {...leaning({ opacity: 0.3 }, rest)} style={[around(reach * 4), ember]} />
      {isSeeking && <RadarMap style={around(reach * 2)} />}
      {isSeeking &&
        ripples.map((size, index) => (
          <Loop
            key={size}
            from={{ scale: 0.75 / size, opacity: 0.75 }}
            to={{ scale: 2.5 / size, opacity: 0 }}
            ms={RIPPLE_MS}
            phase={index / ripples.length}
            style={[around(reach * size), styles.ripple]}
          />
        ))}
      {orbits.slice(reach < ROOM_FOR_ALL ? 1 : 0).map(({ radius, faces, turnMs, turn }) => {
        // The outer faces stay below the words above.
        const width = 2 * Math.min(radius * reach, reach - (scale * Math.max(...faces)) / 2);
        const guests = people.slice(taken, taken + faces.length);
        taken += faces.length;
        return (
          <Glide key={radius} {...leaning(rest, { scale: 0.94 })} style={around(width)}>
            <View style={styles.way} />
            <Loop
              from={{ rotate: 0 }}
              to={{ rotate: turn }}
              ms={turnMs}
              style={StyleSheet.absoluteFill}
            >
              {guests.map((guest, index) => (
                <Guest
                  key={guest.id}
                  guest={guest}
                  size={(faces[index] ?? 0) * scale}
                  angle={(index / faces.length) * 2 * Math.PI + radius * 3}
                  upright={{ from: { rotate: 0 }, to: { rotate: -turn }, ms: turnMs }}
                  turn={isSeeking ? index / faces.length + radius : undefined}
                  delay={index * 90 + radius * 200}
                />
              ))}
            </Loop>
          </Glide>
        );
      })}
      <Glide {...leaning({ opacity: 0, scale: 0.5 }, rest)} style={around(size)}>
        <Loop from={{ scale: 1 }} to={{ scale: 1.05 }} ms={2_100} swings style={styles.myself}>
          <Image source={faceOf(me, 'profile', 'large')} style={styles.picture} />
        </Loop>
      </Glide>
    </View>
  );
}

interface GuestProps {
  guest: User;
  size: number;
  /** The angle, clockwise from the right. */
  angle: number;
  /** Cancels the orbit's rotation. */
  upright: { from: { rotate: number }; to: { rotate: number }; ms: number };
  /** The moment in which this face lights up during the search. */
  turn?: number;
  delay: number;
}

function Guest({ guest, size, angle, upright, turn, delay }: GuestProps) {
  const place: ViewStyle = {
    position: 'absolute',
    start: `${50 + 50 * Math.cos(angle)}%`,
    top: `${50 + 50 * Math.sin(angle)}%`,
    width: size,
    height: size,
    marginStart: -size / 2,
    marginTop: -size / 2,
  };
  return (
    <Loop {...upright} style={place}>
      <Entering
        entrance={{ animate: { scale: 0.4, opacity: 0 }, duration: 600, delay }}
        settles
        style={styles.guest}
      >
        {turn !== undefined && (
          <Loop
            from={{ opacity: 0, scale: 0.9 }}
            to={{ opacity: 1, scale: 1.16 }}
            ms={LOOK_MS}
            swings
            phase={turn % 1}
            style={styles.halo}
          />
        )}
        <Image source={faceOf(guest)} style={styles.picture} />
      </Entering>
    </Loop>
  );
}

const styles = StyleSheet.create({
  scene: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  way: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1,
    borderColor: 'rgba(255,220,200,0.09)',
    borderRadius: 999,
  },
  ripple: { borderWidth: 2, borderColor: '#FFB98A', borderRadius: 999, opacity: 0.3 },
  guest: { flex: 1 },
  halo: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2.5,
    borderColor: '#FFD0A3',
    borderRadius: 999,
  },
  myself: {
    flex: 1,
    padding: 4,
    borderRadius: 999,
    backgroundColor: 'white',
    boxShadow: '0 0 48px rgba(255,170,120,0.55)',
  },
  picture: { width: '100%', height: '100%', borderRadius: 999 },
});

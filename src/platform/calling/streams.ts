import { useSyncExternalStore } from 'react';

/** Stands for the member's own camera. */
export const OWN = 0;

interface MemberStream {
  readonly member: number;
  readonly channel?: string;
  readonly stream: MediaStream;
  readonly isMirrored?: boolean;
}

let all: readonly MemberStream[] = [];
const watchers = new Set<() => void>();

function watch(watcher: () => void) {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

function set(next: readonly MemberStream[]) {
  all = next;
  for (const watcher of [...watchers]) watcher();
}

const own = () => all.filter(({ member }) => member === OWN);
const others = () => all.filter(({ member }) => member !== OWN);

/** The videos that can be seen now. */
export const streams = {
  others,
  setOthers: (next: readonly MemberStream[]) => set([...own(), ...next]),
  setOwn: (stream?: MediaStream, isMirrored = false) =>
    set([...(stream ? [{ member: OWN, stream, isMirrored }] : []), ...others()]),
  /** Without it the camera rests, and others see nothing of the member. */
  enableOwn(isOn: boolean) {
    for (const { stream } of own())
      for (const track of stream.getVideoTracks()) track.enabled = isOn;
  },
};

/** The video of a member, 0 for the own one, while there is one. */
export const useStream = (member: number, channel?: string): MemberStream | undefined =>
  useSyncExternalStore(watch, () => all).find(
    (one) => one.member === member && (!channel || one.channel === channel),
  );

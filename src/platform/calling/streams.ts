import { useSyncExternalStore } from 'react';

/** The id of the member's own camera. */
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

/** The visible videos. */
export const streams = {
  others,
  setOthers: (next: readonly MemberStream[]) => set([...own(), ...next]),
  setOwn: (stream?: MediaStream, isMirrored = false) =>
    set([...(stream ? [{ member: OWN, stream, isMirrored }] : []), ...others()]),
  /** While off, the camera sends nothing. */
  enableOwn(isOn: boolean) {
    for (const { stream } of own())
      for (const track of stream.getVideoTracks()) track.enabled = isOn;
  },
};

/** A member's video, if there is one; 0 is the own camera. */
export const useStream = (member: number, channel?: string): MemberStream | undefined =>
  useSyncExternalStore(watch, () => all).find(
    (one) => one.member === member && (!channel || one.channel === channel),
  );

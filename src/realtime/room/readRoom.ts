/*
 * Wraps a raw reader of a room node's children so that a value can be checked before the app uses
 * it. The returned function looks up a check by the child's name, and a child without one passes
 * through unchanged. Gift totals are rebuilt entry by entry, so a bad entry costs only itself.
 */
import { withSafePictures } from '@/core/safePictures';
import { readNumber, readText } from '@/models/serverRecord';
import { readSpeaker } from '../Speaker';
import type { GiftInfo, ReadChild, RoomNode } from './RoomNode';

/**
 * `Object` turns null and undefined into an empty object, so a missing map yields no entries
 * instead of throwing.
 */
const entriesOf = (value: unknown) => Object.entries(Object(value)) as [string, unknown][];

/** Skips gifts with invalid numbers. */
function readTotals(sent: unknown): GiftInfo {
  const { gift_receivers, ranking, ...figures } = Object(sent);
  // The map's key replaces an `id` inside the entry, and an empty array makes `flatMap` drop the
  // entry.
  const receivers = entriesOf(gift_receivers).flatMap(([id, one]) => {
    const count = readNumber(Object(one).count);
    const receiver = readSpeaker({ ...Object(one), id });
    return count === undefined || !receiver ? [] : [[id, { ...receiver, count }] as const];
  });
  const places = entriesOf(ranking).flatMap(([, one]) => {
    const catnip_sent = readNumber(Object(one).catnip_sent);
    const user = readSpeaker(Object(one).user);
    return catnip_sent === undefined || !user ? [] : [{ ...Object(one), user, catnip_sent }];
  });
  return {
    ...Object.fromEntries(entriesOf(figures).map(([name, figure]) => [name, readNumber(figure)])),
    ...(gift_receivers && { gift_receivers: Object.fromEntries(receivers) }),
    ...(ranking && { ranking: places }),
  };
}

/** Validates data from other members' devices. All other data comes from the service. */
const readers: { readonly [C in keyof RoomNode]?: (value: unknown) => unknown } = {
  topic: readText,
  share_url: readText,
  sticker: withSafePictures,
  background_image: withSafePictures,
  panel_background_image: withSafePictures,
  host_select_background: withSafePictures,
  room_effect: withSafePictures,
  show_rank_user: withSafePictures,
  gift_info: readTotals,
};

/** Reads the children of a live room's node in a form that can always be shown. */
export const readRoom =
  (read: (child: string) => unknown): ReadChild =>
  (child) => {
    // Only undefined bypasses the check; null is still passed to it.
    const value = read(child);
    const reader = readers[child];
    return (reader && value !== undefined ? reader(value) : value) as never;
  };

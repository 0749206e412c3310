/*
 * Checks which events the rule lists send as a room's values change. `tell` runs a series of
 * values through `tellNews` and records, step by step, what reaches `EventBus.forward`. One room
 * serves the whole series, so its `seen` carries over and a later step yields only what the rules
 * count as news against the earlier ones.
 */
import { EventBus, type EventName } from '@/core/EventBus';
import { OpenRoom } from './OpenRoom';
import type { ReadChild, RoomNode } from './RoomNode';
import { always, onEntry, whileOpen } from './rules';
import { tellNews } from './tellNews';

/** The events for a series of values of a room. */
function tell(...values: RoomNode[]): [name: EventName, payload: unknown][][] {
  const room = new OpenRoom(1, false);
  return values.map((value) => {
    const told: [EventName, unknown][] = [];
    // The mock keeps events from real listeners. The expected lists also name events that the
    // rules send with `emit`, so the tests rely on `emit` going through `forward`.
    const forward = jest.spyOn(EventBus, 'forward').mockImplementation((name, ...payload) => {
      told.push([name, payload[0]]);
    });
    const read = ((child) => value[child]) as ReadChild;
    tellNews([...onEntry, ...always, ...whileOpen], room.seen, read, room);
    forward.mockRestore();
    room.listeners.clear();
    return told;
  });
}

/** Reported for every new room. */
const atFirst: EventName[] = [
  'ShowLikeMessageCover',
  'RadioVideoStreamingInfo',
  'RadioRoomGiftInfo',
  'RadioRoomTopic',
  'RadioRoomSticker',
  'RadioRoomShareUrl',
  'RadioRoomCommentBlacklist',
  'RadioOnAirFeature',
  'RadioRoomGuardianKnightUser',
  'RadioRoomGuardianKnightSkinFlag',
];
const names = (told: [EventName, unknown][] = []) => told.map(([name]) => name);

it('tells what a new room lacks, and then nothing but news', () => {
  const still: RoomNode = { gift_info: { catnip_earned: 5 } };
  const [first, second] = tell(still, still);
  // `toEqual` compares the order too, so `atFirst` must follow the order of the rows in the three
  // lists.
  expect(names(first)).toEqual(atFirst);
  expect(second).toEqual([]);
  // By default the seats are open.
  expect(tell({ on_air_feature: false })[0]).toContainEqual(['RadioOnAirFeature', false]);
});

it('tells each child by its own rule', () => {
  // Spreading this below gives a new object with equal contents, which shows that rankings are
  // compared by content and not by reference.
  const ranking = { current_ranking: 3, diff: 1 };
  const cases: [before: RoomNode, after: RoomNode, told: EventName[]][] = [
    [{ concurent_users: 3 }, { concurent_users: 3 }, ['RadioRoomUsers']],
    [{ radio_campaign: {} }, { radio_campaign: {} }, ['RadioCampaign']],
    [{ host_left: true }, { host_left: true }, ['RadioForceLeft']],
    [{ hourly_ranking: ranking }, { hourly_ranking: { ...ranking } }, []],
    [
      { hourly_ranking: ranking },
      { hourly_ranking: { ...ranking, diff: 2 } },
      ['RadioHourlyRanking'],
    ],
    [{ likes_count: 1 }, { likes_count: 2 }, ['RadioRoomLikesCount']],
    [{ likes_count: 1 }, {}, []],
    // After a removal the list comes as a map.
    [{}, { comment_blacklist: { 7: 101 } }, ['RadioRoomCommentBlacklist']],
    [{ topic: 'a' }, {}, ['RadioRoomTopic']],
    [{ room_effect: { a: 1 } }, {}, []],
    [{}, { streamer_mute: false }, []],
    [{}, { streamer_mute: true }, ['StreamerMute']],
    [{ streamer_mute: true }, {}, []],
    [
      { online_state: { online: true } },
      { online_state: { online: false } },
      ['RadioRoomHostDisconnection'],
    ],
    [{ on_air: { 5: { type: 'on_mic' } } }, { on_air: { 5: { type: 'mute' } } }, ['RadioOnAir']],
    [{ on_air: { 5: { type: 'on_mic' } } }, {}, ['RadioOnAir']],
    [{ knight_user: { id: 1 } }, {}, ['RadioRoomGuardianKnightUser']],
  ];
  // Both steps carry the same total, 5, which keeps the gift row silent. Without it the total
  // would be undefined, which differs from the fallback 0, and every case would also report
  // `RadioRoomGiftInfo`.
  const gift_info = { catnip_earned: 5 };
  for (const [before, after, told] of cases) {
    const [, news] = tell({ gift_info, ...before }, { gift_info, ...after });
    // Including `before` and `after` makes a failure show which case it belongs to.
    expect({ before, after, told: names(news) }).toEqual({ before, after, told });
  }
});

it('lists the red envelopes that can still be opened, and then that there are none', () => {
  const envelope = (envelope_name: string, secondsAgo: number) => ({
    envelope_name,
    available_at: new Date(Date.now() - secondsAgo * 1000).toISOString(),
  });
  // The ages stand on either side of the limit: 119 seconds is still listed and 121 is not. The
  // negative age opens ten seconds from now and is listed as well.
  const red_envelopes = [envelope('new', 119), envelope('old', 121), envelope('next', -10)];
  const [first, second] = tell({ red_envelopes }, {});
  const told = (all?: [EventName, unknown][]) =>
    all?.find(([name]) => name === 'RadioRoomRedEnvelopes')?.[1];
  expect(told(first)).toMatchObject([{ envelopeName: 'new' }, { envelopeName: 'next' }]);
  // An event that was not sent would give undefined here, so false proves an explicit report.
  expect(told(second)).toBe(false);
});

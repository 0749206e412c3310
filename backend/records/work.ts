import { MINUTE } from '@/core/time/units';
import type { Member } from '../world/Member';
import { sum } from '../world/Payouts';
import type { Earning } from '../world/Wallet';
import type { World } from '../world/World';
import { workDay, workMonth } from '../world/workDays';
import { streamerInfo } from './levels';

/** A stream counts from half an hour on, up to two hours. */
const SHORTEST = 30;
const LONGEST = 120;
/** The minutes of a work day. */
const FULL_DAY = 60;

/** A stream, or a call. */
interface Shift {
  readonly at: number;
  until: number;
}
export const minutesOf = ({ at, until }: Shift) => Math.floor((until - at) / MINUTE);

export const durationText = (minutes: number) =>
  `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;

const inMonth = <T extends { at: number }>(all: T[], month: string): T[] =>
  all.filter(({ at }) => workMonth(at) === month);

export const byDay = <T extends { at: number }>(all: T[]): [day: string, items: T[]][] =>
  [...new Set(all.map(({ at }) => workDay(at)))].map((day) => [
    day,
    all.filter(({ at }) => workDay(at) === day),
  ]);

function streamFigures(streams: Shift[]) {
  const counted = (all: Shift[]) =>
    sum(all.map(minutesOf).map((time) => (time < SHORTEST ? 0 : Math.min(time, LONGEST))));
  return {
    valid_count: byDay(streams).filter(([, all]) => counted(all) >= FULL_DAY).length,
    stream_hour: Math.floor(counted(streams) / 60),
    stream_time: durationText(sum(streams.map(minutesOf))),
  };
}

function catnipFigures(earnings: Earning[]) {
  const [streams, others] = [true, false].map((isStream) =>
    sum(
      earnings.filter(({ work }) => (work === 'stream') === isStream).map(({ catnip }) => catnip),
    ),
  ) as [number, number];
  return {
    streamer_catnips: streams,
    angel_call_catnips: others,
    total_catnips: streams + others,
  };
}

/** The minutes of a call are paid one by one. */
function callsIn(earnings: Earning[]): Shift[] {
  const calls: (Shift & { from?: Member })[] = [];
  for (const { work, from, at, minutes } of earnings) {
    if (work !== 'call') continue;
    const last = calls.findLast((call) => call.from === from);
    if (last && at <= last.until + MINUTE) last.until += minutes * MINUTE;
    else calls.push({ from, at, until: at + minutes * MINUTE });
  }
  return calls;
}

/** All that a host has done, the newest first. */
export function workOf({ wallet, streams, clock }: World, me: Member) {
  const newestFirst = <T extends { at: number }>(all: T[]) => all.sort((a, b) => b.at - a.at);
  const earnings = wallet.earnings
    .filter(({ member }) => member === me)
    .sort((a, b) => a.at - b.at);
  return {
    calls: newestFirst(callsIn(earnings)),
    streams: newestFirst(
      streams.all
        .filter(({ host }) => host === me)
        .map(({ startedAt, endedAt = clock.now() }) => ({ at: startedAt, until: endedAt })),
    ),
    earnings: newestFirst(earnings),
  };
}

export type Work = ReturnType<typeof workOf>;

/** The figures of one month. */
export const figuresOf = {
  stream: ({ streams }: Work, month: string) => streamFigures(inMonth(streams, month)),
  call: ({ calls, earnings }: Work, month: string) => ({
    valid_count: inMonth(calls, month).length,
    charged_minutes: sum(inMonth(calls, month).map(minutesOf)),
    charged_msg_count: inMonth(earnings, month).filter(
      ({ work }) => work === 'message' || work === 'post',
    ).length,
  }),
  catnip: ({ earnings }: Work, month: string) => catnipFigures(inMonth(earnings, month)),
};

/** Each level adds a twentieth to what streams bring. */
export function withBonus(world: World, me: Member, figures: ReturnType<typeof catnipFigures>) {
  const { streamer_level } = streamerInfo(world, me);
  const streamer_catnips = Math.round(figures.streamer_catnips * (1 + streamer_level / 20));
  return {
    ...figures,
    streamer_catnips,
    total_catnips: streamer_catnips + figures.angel_call_catnips,
  };
}

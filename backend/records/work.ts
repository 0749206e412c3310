import { MINUTE } from '@/core/time/units';
import type { Line } from '../world/Book';
import { isStreamed, levelBonus } from '../world/levelBonus';
import type { Member } from '../world/Member';
import { isAmateur, sum } from '../world/Payouts';
import type { World } from '../world/World';
import { workDay } from '../world/workDays';

/** A stream counts from half an hour on, up to two hours. */
const SHORTEST = 30;
const LONGEST = 120;
/** The minutes of a work day. */
const FULL_DAY = 60;

/** With the name of the host's day on which it was. */
interface Dated {
  readonly at: number;
  readonly day: string;
}
/** A stream, or a call. */
interface Shift extends Dated {
  until: number;
}
export const minutesOf = ({ at, until }: Omit<Shift, 'day'>) => Math.floor((until - at) / MINUTE);

export const durationText = (minutes: number) =>
  `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;

export const monthOf = ({ day }: Pick<Dated, 'day'>): string => day.slice(0, 7);

export const inMonth = <T extends Dated>(all: T[], month: string): T[] =>
  all.filter((one) => monthOf(one) === month);

export const byDay = <T extends Dated>(all: T[]): [day: string, items: T[]][] =>
  [...new Set(all.map(({ day }) => day))].map((day) => [day, all.filter((one) => one.day === day)]);

function streamFigures(streams: Shift[]) {
  const counted = (all: Shift[]) =>
    sum(all.map(minutesOf).map((time) => (time < SHORTEST ? 0 : Math.min(time, LONGEST))));
  return {
    valid_count: byDay(streams).filter(([, all]) => counted(all) >= FULL_DAY).length,
    stream_hour: Math.floor(counted(streams) / 60),
    stream_time: durationText(sum(streams.map(minutesOf))),
  };
}

type Earning = Line & Dated;

function catnipFigures(earnings: Earning[]) {
  const [streams, others] = [true, false].map((isStream) =>
    sum(earnings.filter((line) => isStreamed(line) === isStream).map(({ catnip }) => catnip)),
  ) as [number, number];
  return {
    streamer_catnips: streams,
    angel_call_catnips: others,
    total_catnips: streams + others,
  };
}

/** The minutes of a call are paid one by one. */
function callsIn(earnings: Earning[]): Shift[] {
  const calls = new Map<object, Shift>();
  for (const line of earnings) {
    if (line.work !== 'call') continue;
    const call = calls.get(line.call ?? line) ?? { at: line.at, until: line.at, day: line.day };
    call.until += line.minutes * MINUTE;
    calls.set(line.call ?? line, call);
  }
  return [...calls.values()];
}

/** All that a host has done, the newest first. */
export function workOf({ book, streams, clock }: World, me: Member) {
  const newestFirst = <T extends Dated>(all: T[]) => all.sort((a, b) => b.at - a.at);
  const dated = <T extends { at: number }>(one: T) => ({ ...one, day: workDay(one.at, me) });
  // What the level adds has a figure of its own.
  const earnings = book
    .earnedBy(me)
    .filter(({ work }) => work !== 'bonus')
    .map(dated);
  return {
    calls: newestFirst(callsIn(earnings)),
    streams: newestFirst(
      streams.all
        .filter(({ host }) => host === me)
        .map(({ startedAt, endedAt = clock.now() }) => dated({ at: startedAt, until: endedAt })),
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
    charged_msg_count: sum(
      inMonth(earnings, month)
        .filter(({ work }) => work === 'message' || work === 'post')
        .map(({ count }) => count),
    ),
  }),
  catnip: ({ earnings }: Work, month: string) => catnipFigures(inMonth(earnings, month)),
};

/** The catnips of a month with what the host's level adds to them. Only contracts have that. */
export function withBonus(world: World, me: Member, month: string) {
  if (isAmateur(me)) return [];
  const figures = figuresOf.catnip(workOf(world, me), month);
  const bonus = levelBonus(world, me, Date.parse(`${month.replace('/', '-')}-15`));
  return [
    {
      ...figures,
      streamer_catnips: figures.streamer_catnips + bonus,
      total_catnips: figures.total_catnips + bonus,
    },
  ];
}

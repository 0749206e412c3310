import type { EffectOf } from '@/core/effects';

type DivinationScenario =
  'Key_Visual' | 'Card_View' | 'Record_View' | 'Loading_View' | 'Result_View';

/** The rules that differ from game to game. */
export interface Rules {
  /** How many times the member chooses. */
  choices: number;
  /** The button must be held longer, in milliseconds. */
  hold: number;
  /** Every `tick` milliseconds the reading has come on by so many `percent`. */
  tick: number;
  percent: number;
}

export interface Run {
  readonly scenario: DivinationScenario;
  readonly chosen: readonly number[];
  /** Since when the button is held. */
  readonly heldAt?: number;
  readonly readingSince: number;
  readonly percent: number;
  readonly isRead: boolean;
}

/** The events of a game, with their values. */
export interface Happenings {
  start: [];
  choose: [answer: number];
  press: [];
  /** The press has ended; it counts only when the voice was heard. */
  release: [isHeard: boolean];
  /** There is no microphone for this press. */
  drop: [];
  tick: [];
  replay: [];
}

export interface Effects {
  report: [step: 'PickCard' | 'Record' | 'ViewResult'];
  tooShort: [];
  /** The result can be made out. */
  read: [chosen: readonly number[]];
}

export const newRun: Run = {
  scenario: 'Key_Visual',
  chosen: [],
  readingSince: 0,
  percent: 0,
  isRead: false,
};

const LAST_LOOK_MS = 1000;

/** How every game goes: a picture, choices, a voice, a reading, and what came out. */
export function step<H extends keyof Happenings>(
  run: Run,
  { now, rules }: { now: number; rules: Rules },
  happening: H,
  ...payload: Happenings[H]
): [Run, ...EffectOf<Effects>[]] {
  const { scenario, heldAt } = run;
  switch (happening) {
    case 'start':
      if (scenario !== 'Key_Visual') return [run];
      return [{ ...run, scenario: 'Card_View' }, ['report', 'PickCard']];
    case 'choose': {
      if (scenario !== 'Card_View') return [run];
      const chosen = [...run.chosen, payload[0] as number];
      if (chosen.length < rules.choices) return [{ ...run, chosen }];
      return [{ ...run, chosen, scenario: 'Record_View' }, ['report', 'Record']];
    }
    case 'press':
      return [scenario === 'Record_View' ? { ...run, heldAt: now } : run];
    case 'drop':
      return [{ ...run, heldAt: undefined }];
    case 'release': {
      if (heldAt === undefined) return [run];
      const released = { ...run, heldAt: undefined };
      if (!payload[0] || now - heldAt <= rules.hold) return [released, ['tooShort']];
      return [{ ...released, scenario: 'Loading_View', readingSince: now }, ['read', run.chosen]];
    }
    case 'tick':
      return scenario === 'Loading_View' ? read(run, now - run.readingSince, rules) : [run];
    case 'replay':
      return [newRun];
  }
  return [run];
}

function read(run: Run, passed: number, { tick, percent }: Rules): [Run, ...EffectOf<Effects>[]] {
  const readAfter = (Math.ceil(100 / percent) + 1) * tick;
  const isRead = passed >= readAfter;
  const next: Run = {
    ...run,
    percent: Math.min(100, Math.floor(passed / tick) * percent),
    isRead,
    scenario: passed >= readAfter + LAST_LOOK_MS ? 'Result_View' : run.scenario,
  };
  return isRead && !run.isRead ? [next, ['report', 'ViewResult']] : [next];
}

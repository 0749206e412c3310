import type { EffectOf } from '@/core/effects';
import { sameId } from '@/core/sameId';
import type { RadioMonster } from './RadioMonster';

export const RadioMonsterState = {
  /** There is no monster. */
  Waiting: 0,
  FullHealth: 1,
  Injured: 2,
  NearingDeath: 3,
  Dead: 4,
  TimesUp: 5,
} as const;
export type RadioMonsterState = (typeof RadioMonsterState)[keyof typeof RadioMonsterState];

const { Waiting, FullHealth, Injured, NearingDeath, Dead, TimesUp } = RadioMonsterState;

/** The final animation's length. */
const DYING_MS = 7_500;
const LEAVING_MS = 4_500;

export interface Life {
  state: RadioMonsterState;
  monster?: RadioMonster;
  hp: number;
  /** The time of its arrival. */
  since: number;
  /** The end of its last animation, once that has begun. */
  goneAt?: number;
}

export const nobody: Life = { state: Waiting, hp: 0, since: 0 };

/** Whether it can still be attacked. */
export const isAlive = ({ monster, goneAt }: Life) => monster !== undefined && goneAt === undefined;

export interface Around {
  monsters: readonly RadioMonster[];
  /** Each monster's health, by id. */
  health: Readonly<Record<string, number>>;
  regionId?: number;
  now: number;
  /** A bomb's animation runs. */
  isBombPlaying: boolean;
}

export interface LifeEffects {
  arrive: [RadioMonster];
  /** It is dead, or its time is up. */
  end: [];
  /** Its death was shown. */
  fall: [RadioMonster];
}

type Outcome = readonly [Life, ...EffectOf<LifeEffects>[]];

const endOf = ({ endTime = '' }: RadioMonster) => Date.parse(endTime);

const isHere = (monster: RadioMonster, { regionId, now }: Around) =>
  sameId(monster.filterLanguages, regionId) &&
  (monster.maxHp ?? 0) > 0 &&
  Date.parse(monster.startTime ?? '') <= now &&
  now < endOf(monster);

function stateOf(monster: RadioMonster, hp: number, now: number): RadioMonsterState {
  if (hp <= 0) return Dead;
  if (now >= endOf(monster)) return TimesUp;
  const share = hp / (monster.maxHp ?? 1);
  if (share < 0.25) return NearingDeath;
  return share < 0.5 ? Injured : FullHealth;
}

const hpOf = ({ id }: RadioMonster, { health }: Around) => health[String(id)];

function arrive(around: Around): Outcome {
  const monster = around.monsters.find(
    (one) => isHere(one, around) && (hpOf(one, around) ?? 0) > 0,
  );
  if (!monster) return [nobody];
  const hp = hpOf(monster, around) ?? 0;
  const { now } = around;
  return [{ monster, hp, since: now, state: stateOf(monster, hp, now) }, ['arrive', monster]];
}

/** The monster's next state, by the clock and the service's numbers only: pictures that don't load change nothing. */
export function look(life: Life, around: Around): Outcome {
  const { now, isBombPlaying } = around;
  if (!life.monster) return arrive(around);
  if (life.goneAt !== undefined && now >= life.goneAt)
    return life.state === Dead ? [nobody, ['fall', life.monster]] : [nobody];

  // The service may change its times, or cancel it.
  const { id } = life.monster;
  const monster = around.monsters.find((one) => sameId(one.id, id));
  if (!monster && isAlive(life)) return [nobody, ['end']];
  const known = monster ?? life.monster;
  // A dead monster stays dead.
  const hp = life.state === Dead ? life.hp : (hpOf(known, around) ?? life.hp);
  const state = stateOf(known, hp, now);
  const isEnd = state === Dead || state === TimesUp;
  const isNew = state !== life.state;
  let goneAt = isEnd ? life.goneAt : undefined;
  if (isEnd && (isNew || isBombPlaying)) {
    const begins = state === Dead || isBombPlaying ? now : endOf(known);
    goneAt = begins + (state === Dead ? DYING_MS : LEAVING_MS);
  }
  const next = { ...life, monster: known, hp, state, goneAt };
  const isSame = known === life.monster && hp === life.hp && !isNew && goneAt === life.goneAt;
  return isEnd && isNew ? [next, ['end']] : [isSame ? life : next];
}

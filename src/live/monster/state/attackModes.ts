export const MonsterAttackMode = { LowAttack: 'low_attack', HighAttack: 'high_attack' } as const;
export type MonsterAttackMode = (typeof MonsterAttackMode)[keyof typeof MonsterAttackMode];

/** One of the weapons on sale. */
export interface AttackMode {
  type: MonsterAttackMode;
  name?: string;
  /** The price in cans. */
  coin: number;
  icon?: string;
  /** The animation for everybody. */
  image?: string;
}

export interface AttackModes {
  lowAttack?: AttackMode;
  highAttack?: AttackMode;
}

/** With several entries for one type the last counts. */
export function modesOf(entries: readonly object[]): AttackModes {
  const modes = entries as readonly AttackMode[];
  const last = (type: MonsterAttackMode) =>
    modes.findLast((mode) => mode.type === type && mode.coin >= 0);
  return {
    lowAttack: last(MonsterAttackMode.LowAttack),
    highAttack: last(MonsterAttackMode.HighAttack),
  };
}

/** The chosen weapon, or the other one if it isn't on sale. */
export const chosenMode = (
  { lowAttack, highAttack }: AttackModes,
  selected: string,
): AttackMode | undefined =>
  selected === MonsterAttackMode.HighAttack ? (highAttack ?? lowAttack) : (lowAttack ?? highAttack);

export const MonsterAttackMode = { LowAttack: 'low_attack', HighAttack: 'high_attack' } as const;
export type MonsterAttackMode = (typeof MonsterAttackMode)[keyof typeof MonsterAttackMode];

/** One way to attack monsters, as the service sells it. */
export interface AttackMode {
  type: MonsterAttackMode;
  name?: string;
  /** The price in cans. */
  coin: number;
  icon?: string;
  /** The animation that everybody sees. */
  image?: string;
}

export interface AttackModes {
  lowAttack?: AttackMode;
  highAttack?: AttackMode;
}

/** Of several entries for one way the last counts. */
export function modesOf(entries: readonly object[]): AttackModes {
  const modes = entries as readonly AttackMode[];
  const last = (type: MonsterAttackMode) =>
    modes.findLast((mode) => mode.type === type && mode.coin >= 0);
  return {
    lowAttack: last(MonsterAttackMode.LowAttack),
    highAttack: last(MonsterAttackMode.HighAttack),
  };
}

/** The one that the member has chosen, or the other while there is no such one. */
export const chosenMode = (
  { lowAttack, highAttack }: AttackModes,
  selected: string,
): AttackMode | undefined =>
  selected === MonsterAttackMode.HighAttack ? (highAttack ?? lowAttack) : (lowAttack ?? highAttack);

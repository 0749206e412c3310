/** What the flags of one member record have found out. A sign-in brings a new record, and with it a new memory. */
class RunMemory {
  /** Storage keys of what needs no second look in this run. */
  readonly done = new Set<string>();
  /** The prices that the member agreed to, by storage key; false when the stored one was another. */
  readonly prices = new Map<string, number | false>();
  backgroundWaiting?: { price?: number; value?: boolean };
  theme?: { type?: string; showThemeSwitch: boolean; showSpecialTheme: boolean };
  flyingMode?: boolean;
  isStarTabUnlocked = false;
  lineRewardAt?: number;
}

const memories = new WeakMap<object, RunMemory>();

export function memoryOf(member: object): RunMemory {
  const memory = memories.get(member) ?? new RunMemory();
  memories.set(member, memory);
  return memory;
}

import type { ChoiceRecord } from './LiveReward';

/** Members enter a live room with one effect: a picture or a moving one. */
const otherEffect = {
  user_join: 'user_join_animation',
  user_join_animation: 'user_join',
} as const;

type Effect = keyof typeof otherEffect;

/** Whether a kind has to stay without a choice, since the one in its place is chosen. */
export const isReplaced = (kind: string, chosen: { [E in Effect]?: unknown }) =>
  Boolean(chosen[otherEffect[kind as Effect]]);

/** Lays newer choices over older ones. */
export function mergeChoices(
  older: ChoiceRecord | null | undefined,
  newer: ChoiceRecord | null | undefined,
): ChoiceRecord {
  const merged = { ...older, ...newer };
  if (newer?.user_join) delete merged.user_join_animation;
  else if (newer?.user_join_animation) delete merged.user_join;
  return merged;
}

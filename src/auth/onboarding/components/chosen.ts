import type { GradientColors } from '@/ui/LinearGradientButton';

/** How tiles and rows show which of them is the answer. */
export const chosen = {
  ring: ['#7B39FB', '#1E7AFE', '#0090FF'],
  noRing: ['rgba(255,248,240,0.06)', 'rgba(255,248,240,0.06)'],
  ground: ['#2B2142', '#1A2540'],
  quietGround: ['rgba(255,248,240,0.04)', 'rgba(255,248,240,0.04)'],
} as const satisfies Record<string, GradientColors>;

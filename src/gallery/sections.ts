import type { ComponentType } from 'react';
import type { Navigator } from '@/platform/navigator/types';

type Section = () => Promise<{ default: ComponentType<{ navigator: Navigator }> }>;

/** One page a family of components. */
export const sections = {
  Basics: () => import('./Basics'),
  Dialogs: () => import('./Dialogs'),
  Glyphs: () => import('./Glyphs'),
  Navigation: () => import('./Navigation'),
  Pictures: () => import('./Pictures'),
  Tabs: () => import('./Tabs'),
} satisfies Record<string, Section>;

export type SectionName = keyof typeof sections;

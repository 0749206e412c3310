/*
 * Ties the title of each gallery page to a function that imports it, so a page's code is loaded
 * when somebody asks for it.
 */
import type { ComponentType } from 'react';
import type { Navigator } from '@/platform/navigator/types';

/**
 * The default export has to be a component that can be given a navigator; one without props fits
 * too.
 */
type Section = () => Promise<{ default: ComponentType<{ navigator: Navigator }> }>;

/** One page a family of components. */
export const sections = {
  Badges: () => import('./Badges'),
  'Bar buttons': () => import('./BarButtons'),
  Bars: () => import('./Bars'),
  Basics: () => import('./Basics'),
  Browser: () => import('./Browser'),
  Calls: () => import('./Calls'),
  Channels: () => import('./Channels'),
  Components: () => import('./Components'),
  Dialogs: () => import('./Dialogs'),
  Glyphs: () => import('./Glyphs'),
  Joining: () => import('./Joining'),
  Lists: () => import('./Lists'),
  'Match calls': () => import('./MatchCalls'),
  Navigation: () => import('./Navigation'),
  Panels: () => import('./Panels'),
  Paywalls: () => import('./Paywalls'),
  People: () => import('./People'),
  Pictures: () => import('./Pictures'),
  Posts: () => import('./Posts'),
  Presence: () => import('./Presence'),
  'Room messages': () => import('./RoomMessages'),
  Tabs: () => import('./Tabs'),
  Voices: () => import('./Voices'),
  'Ways on': () => import('./WaysOn'),
} satisfies Record<string, Section>;

/**
 * Follows from the keys, so a new page extends it by itself. An annotation as Record instead of
 * "satisfies" would widen it to string.
 */
export type SectionName = keyof typeof sections;

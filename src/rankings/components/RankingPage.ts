/*
 * Types what LeaderboardView gives each ranking page; a page may ignore what it does not need.
 */
import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';

/** The properties of every ranking. */
export interface RankingPageProps {
  navigator: Navigator;
  isOnAir: (id?: Id) => boolean;
  openMember: (member: User) => void;
}

import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';

/** What each ranking gets from the screen. */
export interface RankingPageProps {
  navigator: Navigator;
  isOnAir: (id?: Id) => boolean;
  openMember: (member: User) => void;
}

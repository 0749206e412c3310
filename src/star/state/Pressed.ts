import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import type { ContentType } from './contentTypes';

/** A pressed row or card. */
export interface Pressed {
  member: User;
  contentType: ContentType;
  /** The host must call members of this list for a mission. */
  isMission?: boolean;
  navigator: Navigator;
}

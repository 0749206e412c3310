import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import type { ContentType } from './contentTypes';

/** A row or card was pressed. */
export interface Pressed {
  member: User;
  /** The list that it stands in. */
  contentType: ContentType;
  /** It is the list from which a host calls members for a mission. */
  isMission?: boolean;
  navigator: Navigator;
}

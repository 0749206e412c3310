import { flag, number, raw, serverRecord } from './serverRecord';

/** One value for each of the conditions that raise a streamer's level. */
interface StreamerConditions<T> {
  followers?: T;
  max_concurrent_user?: T;
  streamer_likes?: T;
}

/** A streamer's level. Contracted streamers have a scale and badges of their own. */
export class StreamerLevelInfo extends serverRecord({
  isContracted: flag('is_contracted'),
  streamerLevel: number('streamer_level'),
  maxConcurrentUser: number('max_concurrent_user'),
  followers: number('followers'),
  streamerLikes: number('streamer_likes'),
  nextCondition: raw<StreamerConditions<number>>('next_condition'),
  currentCondition: raw<StreamerConditions<number>>('current_condition'),
  nextConditionStatus: raw<StreamerConditions<boolean>>('next_condition_status'),
}) {}

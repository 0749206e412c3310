import type { ViewStyle } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { StatePill } from './StatePill';

interface FollowPillProps {
  isFollowed: boolean;
  /** Without it nothing can be changed here. */
  onPress?: () => void;
  style?: ViewStyle;
}

/** Says whether the member follows somebody, also on top of a picture. */
export const FollowPill = ({ isFollowed, ...pill }: FollowPillProps) => (
  <StatePill
    {...pill}
    isOn={isFollowed}
    text={isFollowed ? Strings.profileView_following : Strings.profileView_follow}
  />
);

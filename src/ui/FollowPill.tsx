import type { ViewStyle } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { StatePill } from './StatePill';

interface FollowPillProps {
  isFollowed: boolean;
  /** Without it the pill can't be pressed. */
  onPress?: () => void;
  style?: ViewStyle;
}

/** Shows whether the member follows somebody, even on top of a picture. */
export const FollowPill = ({ isFollowed, ...pill }: FollowPillProps) => (
  <StatePill
    {...pill}
    isOn={isFollowed}
    text={isFollowed ? Strings.profileView_following : Strings.profileView_follow}
  />
);

import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { RoundButton } from './RoundButton';

interface EndButtonProps {
  isOver: boolean;
  onPress?: () => void;
}

/** Hangs up. Once the call has ended, it only leads away from there. */
export const EndButton = ({ isOver, onPress }: EndButtonProps) =>
  isOver ? (
    <RoundButton icon="icon_close" label={Strings.leave} onPress={onPress} />
  ) : (
    <RoundButton
      icon="icon_hand_up"
      label={Strings.callingView_hangup}
      colour={getTheme().olRed}
      onPress={onPress}
    />
  );

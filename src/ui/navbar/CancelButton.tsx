/*
 * A bar button whose bold text is also its label, by default the white word for cancelling;
 * without `cancel`, a press does nothing.
 */
import type { ColorValue } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { BarButton, BarText } from './BarButton';

export interface CancelButtonProps {
  text?: string;
  textColor?: ColorValue;
  cancel?: () => void;
}

export default function CancelButton({
  text = Strings.cancel,
  textColor = 'white',
  cancel,
}: CancelButtonProps) {
  return (
    <BarButton label={text} onPress={cancel}>
      <BarText style={{ color: textColor, fontWeight: 'bold' }}>{text}</BarText>
    </BarButton>
  );
}

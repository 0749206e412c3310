import DateTimePicker from '@react-native-community/datetimepicker';
import type { DateWheelProps } from './types';

/** An iPhone's date picker. */
export const DateWheel = ({ minimum, maximum, label, onChange, ...props }: DateWheelProps) => (
  <DateTimePicker
    {...props}
    mode="date"
    display="spinner"
    themeVariant="dark"
    aria-label={label}
    minimumDate={minimum}
    maximumDate={maximum}
    onValueChange={(_, date) => onChange(date)}
  />
);

import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { DateQuestion } from './types';

/** Android's date dialog; undefined when it is cancelled. */
export const askForDate = ({ value, minimum, maximum, confirm, cancel }: DateQuestion) =>
  new Promise<Date | undefined>((resolve) =>
    DateTimePickerAndroid.open({
      value,
      mode: 'date',
      // In the calendar a birthday is many pages away.
      display: 'spinner',
      minimumDate: minimum,
      maximumDate: maximum,
      positiveButton: { label: confirm },
      negativeButton: { label: cancel },
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(undefined),
      onError: () => resolve(undefined),
    }),
  );

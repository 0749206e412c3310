import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { DateQuestion } from './types';

/** Android's own dialog for a day; nothing when the member turns back. */
export const askForDate = ({ value, minimum, maximum, confirm, cancel }: DateQuestion) =>
  new Promise<Date | undefined>((resolve) =>
    DateTimePickerAndroid.open({
      value,
      mode: 'date',
      // A birthday is many years away from the calendar's first page.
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

import { useState } from 'react';
import { getLocale } from '@/core/session/languages';
import { Strings } from '@/i18n/Strings';
import { askForDate } from '@/platform/dateDialog';
import { isIOS } from '@/platform/os';
import { birthdayBounds } from './birthdayBounds';
import { DatePicker } from './DatePicker';

/**
 * Asks for a birthday as the phone does. The screen draws `picker` over itself, and `ask` opens it. Android's dialog
 * may go down to another age than the wheel.
 */
export function useBirthday(
  birthday: Date | undefined,
  onChange: (birthday: Date) => void,
  youngest?: number,
) {
  const [isOpen, setOpen] = useState(false);
  const value = birthday ?? birthdayBounds(youngest).maximum;

  async function ask() {
    if (isIOS) {
      // The wheel shows a day from the start, and whoever likes it does not turn it.
      if (!birthday) onChange(value);
      return setOpen(true);
    }
    const date = await askForDate({
      title: Strings.birthday_hint,
      value,
      ...birthdayBounds(youngest),
      locale: getLocale(),
      confirm: Strings.ok,
      cancel: Strings.cancel,
    });
    if (date) onChange(date);
  }
  const picker = (
    <DatePicker show={isOpen} dismiss={() => setOpen(false)} value={value} onChange={onChange} />
  );
  return { ask, picker };
}

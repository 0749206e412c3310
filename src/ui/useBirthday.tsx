import { useState } from 'react';
import { getLocale } from '@/core/session/languages';
import { Strings } from '@/i18n/Strings';
import { askForDate } from '@/platform/dateDialog';
import { isIOS } from '@/platform/os';
import { birthdayBounds } from './birthdayBounds';
import { DatePicker } from './DatePicker';

/**
 * Asks for a birthday with the phone's own picker. The screen must render `picker`, and `ask` opens it. Android's
 * dialog can have another minimum age than the wheel.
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
      // The wheel shows a date at once, which needs no turning if it is right.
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

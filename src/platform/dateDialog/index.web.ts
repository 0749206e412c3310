import { element, showDialog } from '../alerts/dialog';
import type { DateQuestion } from './types';

const partsOf = (date: Date) => [date.getFullYear(), date.getMonth(), date.getDate()] as const;

const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** Year, month and day, each a list of its own: a birthday takes three presses. */
export function askForDate({
  title,
  value,
  minimum,
  maximum,
  locale,
  confirm,
  cancel,
}: DateQuestion): Promise<Date | undefined> {
  const [firstYear, firstMonth, firstDay] = partsOf(minimum);
  const [lastYear, lastMonth, lastDay] = partsOf(maximum);
  const names = (['year', 'month', 'day'] as const).map((part) =>
    new Intl.DisplayNames(locale, { type: 'dateTimeField' }).of(part),
  );
  const monthName = new Intl.DateTimeFormat(locale, { month: 'short' });
  const [year, month, day] = names.map((name) =>
    Object.assign(element('select', ''), { ariaLabel: name }),
  ) as [HTMLSelectElement, HTMLSelectElement, HTMLSelectElement];

  /** Offers these numbers, and keeps the chosen one as near as it can. */
  function fill(
    list: HTMLSelectElement,
    numbers: number[],
    chosen: number,
    write: (number: number) => string = String,
  ) {
    list.replaceChildren(...numbers.map((number) => new Option(write(number), String(number))));
    list.value = String(Math.min(Math.max(chosen, numbers[0] ?? 0), numbers.at(-1) ?? 0));
  }
  function fillMonths(chosen: number) {
    const from = Number(year.value) === firstYear ? firstMonth : 0;
    const to = Number(year.value) === lastYear ? lastMonth : 11;
    fill(month, range(from, to), chosen, (number) => monthName.format(new Date(2000, number)));
  }
  function fillDays(chosen: number) {
    const isIn = (y: number, m: number) => Number(year.value) === y && Number(month.value) === m;
    const length = new Date(Number(year.value), Number(month.value) + 1, 0).getDate();
    const from = isIn(firstYear, firstMonth) ? firstDay : 1;
    fill(day, range(from, isIn(lastYear, lastMonth) ? lastDay : length), chosen);
  }

  const [chosenYear, chosenMonth, chosenDay] = partsOf(value);
  fill(year, range(firstYear, lastYear), chosenYear);
  fillMonths(chosenMonth);
  fillDays(chosenDay);
  year.onchange = () => {
    fillMonths(Number(month.value));
    fillDays(Number(day.value));
  };
  month.onchange = () => fillDays(Number(day.value));

  const content = element('div', 'orlem-lists');
  content.append(year, month, day);
  const buttons = [{ text: cancel, style: 'cancel' as const }, { text: confirm }];
  return new Promise((resolve) =>
    showDialog({ title, content, buttons, cancelable: true }, (index) =>
      resolve(
        index === 1
          ? new Date(Number(year.value), Number(month.value), Number(day.value))
          : undefined,
      ),
    ),
  );
}

/*
 * Builds three dependent select lists that offer only dates between the two bounds. The year
 * decides which months are offered, and both decide the days, so a change refills the lists after
 * it. The lists themselves hold the state, and `chosen` reads the date from them.
 */
import { element } from '../alerts/dialog';
import type { DateQuestion } from './types';

const partsOf = (date: Date) => [date.getFullYear(), date.getMonth(), date.getDate()] as const;

/**
 * Includes both ends.
 */
const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

type Bounds = Pick<DateQuestion, 'value' | 'minimum' | 'maximum' | 'locale'>;

/** A list each for year, month and day, so that a birthday takes three presses. */
export function dateLists({ value, minimum, maximum, locale }: Bounds) {
  const [firstYear, firstMonth, firstDay] = partsOf(minimum);
  const [lastYear, lastMonth, lastDay] = partsOf(maximum);
  const names = (['year', 'month', 'day'] as const).map((part) =>
    new Intl.DisplayNames(locale, { type: 'dateTimeField' }).of(part),
  );
  // The Persian calendar has other months.
  const monthName = new Intl.DateTimeFormat(locale, { month: 'short', calendar: 'gregory' });
  const [year, month, day] = names.map((name) =>
    Object.assign(element('select', ''), { ariaLabel: name }),
  ) as [HTMLSelectElement, HTMLSelectElement, HTMLSelectElement];

  /** Offers these numbers, and keeps the choice as close as possible. */
  function fill(
    list: HTMLSelectElement,
    numbers: number[],
    chosen: number,
    write: (number: number) => string = String,
  ) {
    list.replaceChildren(...numbers.map((number) => new Option(write(number), String(number))));
    // After a change from March 31 to April the list ends at 30, so 30 is chosen.
    list.value = String(Math.min(Math.max(chosen, numbers[0] ?? 0), numbers.at(-1) ?? 0));
  }
  // Months count from 0, as in `Date`. With a maximum of January 1, 2009, the year 2009 offers
  // only January.
  function fillMonths(chosen: number) {
    const from = Number(year.value) === firstYear ? firstMonth : 0;
    const to = Number(year.value) === lastYear ? lastMonth : 11;
    fill(month, range(from, to), chosen, (number) => monthName.format(new Date(2000, number)));
  }
  function fillDays(chosen: number) {
    const isIn = (y: number, m: number) => Number(year.value) === y && Number(month.value) === m;
    // Day 0 of the next month is the last day of this one: for February 2000, `new Date(2000, 2,
    // 0)` gives 29.
    const length = new Date(Number(year.value), Number(month.value) + 1, 0).getDate();
    const from = isIn(firstYear, firstMonth) ? firstDay : 1;
    fill(day, range(from, isIn(lastYear, lastMonth) ? lastDay : length), chosen);
  }

  const [chosenYear, chosenMonth, chosenDay] = partsOf(value);
  // In this order, since the months read the chosen year, and the days read both.
  fill(year, range(firstYear, lastYear), chosenYear);
  fillMonths(chosenMonth);
  fillDays(chosenDay);
  year.onchange = () => {
    // The months come first: refilling them may move the chosen month, on which the number of days
    // depends.
    fillMonths(Number(month.value));
    fillDays(Number(day.value));
  };
  month.onchange = () => fillDays(Number(day.value));

  const content = element('div', '');
  content.style.cssText = 'display: grid; gap: 8px; grid-template-columns: 3fr 3fr 2fr';
  for (const list of [year, month, day]) list.style.cssText = look;
  content.append(year, month, day);
  return {
    content,
    // Read at each call, as midnight in the device's time zone.
    chosen: () => new Date(Number(year.value), Number(month.value), Number(day.value)),
  };
}

const look = `min-height: 48px; padding: 0 8px; border: 0; border-radius: 14px; font: inherit;
  background: rgba(255, 248, 240, 0.09); color: white; color-scheme: dark`;

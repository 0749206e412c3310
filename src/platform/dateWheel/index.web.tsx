import type { DateWheelProps } from './types';

/** As the browser's field writes it, in the member's own time. */
const written = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');

export const DateWheel = ({ value, minimum, maximum, locale, label, onChange }: DateWheelProps) => (
  <input
    type="date"
    aria-label={label}
    lang={locale}
    defaultValue={written(value)}
    min={written(minimum)}
    max={written(maximum)}
    onChange={({ target }) => {
      // Half a date is typed on the way to a whole one.
      if (target.value && target.validity.valid) onChange(new Date(`${target.value}T00:00`));
    }}
    style={look}
  />
);

const look = {
  minHeight: 48,
  margin: 16,
  padding: '0 16px',
  border: 0,
  borderRadius: 12,
  background: 'rgba(255,248,240,0.09)',
  color: 'white',
  colorScheme: 'dark',
  font: 'inherit',
} as const;

import { EventBus } from '@/core/EventBus';

/** Whoever shows the signed-in member hears of it and draws anew; what the record says already is no news. */
export function takeChanges<T extends object>(member: T, fields: Partial<T>): void {
  const names = Object.keys(fields) as (keyof T & string)[];
  const changed = names.filter((name) => member[name] !== fields[name]);
  if (changed.length === 0) return;
  Object.assign(member, fields);
  EventBus.emit('AppCenterUserChanged', changed);
}

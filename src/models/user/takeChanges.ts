import { EventBus } from '@/core/EventBus';

/** Takes over the fields and tells views of the signed-in member to draw anew, unless nothing has changed. */
export function takeChanges<T extends object>(member: T, fields: Partial<T>): void {
  const names = Object.keys(fields) as (keyof T & string)[];
  const changed = names.filter((name) => member[name] !== fields[name]);
  if (changed.length === 0) return;
  Object.assign(member, fields);
  EventBus.emit('AppCenterUserChanged', changed);
}

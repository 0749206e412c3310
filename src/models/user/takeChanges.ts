import { EventBus } from '@/core/EventBus';

/** Whoever shows the signed-in member hears of it and draws anew; what the record says already is no news. */
export function takeChanges<T extends object>(member: T, fields: Partial<T>): void {
  const isNew = Object.entries(fields).some(([name, value]) => member[name as keyof T] !== value);
  if (!isNew) return;
  Object.assign(member, fields);
  EventBus.emit('AppCenterUserChanged');
}

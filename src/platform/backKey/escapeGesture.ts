/** An iPhone has no back key, but its screen reader knows a gesture that means the same. */
const handlers: (() => boolean)[] = [];

export function onEscapeGesture(handler: () => boolean): { remove(): void } {
  handlers.push(handler);
  return { remove: () => void handlers.splice(handlers.indexOf(handler), 1) };
}

export const leadBack = (): void => void [...handlers].reverse().some((handler) => handler());

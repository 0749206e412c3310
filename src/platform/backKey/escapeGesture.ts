/** An iPhone has no back key, but its screen reader has an equivalent gesture. */
const handlers: (() => boolean)[] = [];

export function onEscapeGesture(handler: () => boolean): { remove(): void } {
  handlers.push(handler);
  return { remove: () => void handlers.splice(handlers.indexOf(handler), 1) };
}

export const leadBack = (): void => void [...handlers].reverse().some((handler) => handler());

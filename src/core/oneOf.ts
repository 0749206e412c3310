/** Any of them, each as likely as the others. There is none in an empty list. */
export function oneOf<T>(all: readonly [T, ...T[]]): T;
export function oneOf<T>(all: readonly T[]): T | undefined;
export function oneOf<T>(all: readonly T[]): T | undefined {
  return all[Math.floor(Math.random() * all.length)];
}

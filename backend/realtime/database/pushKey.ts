const SIGNS = '-0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz';
const LENGTH = 8;

/** The beginning of the keys that the client library makes at this time. */
export function pushKey(time: number): string {
  let [key, rest] = ['', time];
  while (key.length < LENGTH) {
    key = `${SIGNS[rest % SIGNS.length]}${key}`;
    rest = Math.floor(rest / SIGNS.length);
  }
  return key;
}

/**
 * The text after the "?" of an address, and the body of a form. Unset values are left out, null is written
 * "null", and a list is written as its items joined by commas.
 */
export function toQueryString(record: object, encode = encodeURIComponent): string {
  return Object.entries(record)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encode(String(value))}`)
    .join('&');
}

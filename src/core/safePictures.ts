import { settings } from './settings';

const origins = settings.PICTURE_ORIGINS.split(' ').filter(Boolean);
/** Live rooms ask it thousands of times a minute, which is too often to take each address apart. */
const isSafe = (address: string) => origins.some((origin) => address.startsWith(`${origin}/`));

/** Whatever leads to a server. Line breaks and tabs in an address change nothing. */
const leadsAway = (value: string) => /https?:|[\\/]{2}/i.test(value.replace(/[\t\r\n]/g, ''));

/** Fields with words that members have written. They are only read, and may well hold "//". */
const words = ['text', 'hostText'];

/**
 * What other members' devices say of looks, without the addresses that are not the service's: any other server would
 * learn who is in the room where its picture is named. Names of the app's own pictures, and colours, stay.
 */
export function withSafePictures(value: unknown): unknown {
  if (typeof value === 'string') return isSafe(value) || !leadsAway(value) ? value : undefined;
  if (Array.isArray(value)) return value.flatMap((one) => withSafePictures(one) ?? []);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, part]) => [
      key,
      typeof part === 'string' && words.includes(key) ? part : withSafePictures(part),
    ]),
  );
}

/** A picture's address from another member's device, if it is the service's. */
export const safePicture = (value: unknown): string | undefined =>
  typeof value === 'string' ? (withSafePictures(value) as string | undefined) : undefined;

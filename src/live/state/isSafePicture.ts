import { parsedAddress } from '@/core/eventPages';
import { settings } from '@/core/settings';

/** Whether a picture that another member names may be loaded: it comes over a safe line, or from the service itself. */
export function isSafePicture(address = ''): boolean {
  const { protocol, origin } = parsedAddress(address) ?? {};
  return protocol === 'https:' || origin === parsedAddress(settings.API_DOMAIN)?.origin;
}

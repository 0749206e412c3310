import { isEventPage, parsedAddress } from '@/core/eventPages';
import { session } from '@/core/session/state';
import type { PageMessage } from './pageMessages';

/**
 * Whether a page may ask this of the app. Any page of the web can be open in the browser, through a shared link too,
 * and what is asked is done in the member's name: so only the service's own pages may, and the survey's its own.
 */
export function mayAsk(origin: string, { type }: PageMessage): boolean {
  if (isEventPage(origin)) return true;
  const { link = '' } = session.user?.inAppSurveyConfig ?? {};
  return type === 'survey' && parsedAddress(link)?.origin === origin;
}

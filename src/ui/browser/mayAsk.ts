import { isEventPage, parsedAddress } from '@/core/eventPages';
import { session } from '@/core/session/state';
import type { PageMessage } from './pageMessages';

/**
 * Whether a page may send this request. The browser can show any web page, even through a shared link, and requests run
 * in the member's name. So only the service's own pages are allowed, and the survey's page for the survey.
 */
export function mayAsk(origin: string, { type }: PageMessage): boolean {
  if (isEventPage(origin)) return true;
  const { link = '' } = session.user?.inAppSurveyConfig ?? {};
  return type === 'survey' && parsedAddress(link)?.origin === origin;
}

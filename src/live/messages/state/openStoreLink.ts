import { ApiClient } from '@/api/ApiClient';
import { isUpload, parsedAddress } from '@/core/eventPages';
import { settings } from '@/core/settings';
import { openUrl } from '@/platform/links';

/** Only the store itself gets the member's session, and only by an encrypted connection. */
const isStore = (page: URL) =>
  page.protocol === 'https:' &&
  page.host === parsedAddress(settings.WEB_STORE_URL)?.host &&
  !isUpload(page);

async function signedIn(page: URL): Promise<URL> {
  const { success, jwt_token } = (await ApiClient.sharedInstance().olJwtToken()) ?? {};
  if (success && jwt_token) page.searchParams.set('t', jwt_token);
  return page;
}

/** Opens a link from the conversation. In the store the member is signed in at once. */
export async function openStoreLink(text: string): Promise<void> {
  const page = parsedAddress(text.trim());
  if (!page || !/^https?:$/.test(page.protocol)) return;
  const link = isStore(page) ? await signedIn(page).catch(() => page) : page;
  await openUrl(link.href);
}

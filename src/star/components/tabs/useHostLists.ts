import { getPremiumTabV4 } from '@/core/config/paidChat';
import { useUser } from '@/core/useUser';
import type { ContentType } from '../../state/contentTypes';

/** The number of lists that have a name. */
const MOST = 11;

interface HostList {
  contentType: ContentType;
  title: string;
}

/** The lists of paid hosts by subject. A single one needs no name. */
export function useHostLists(): HostList[] {
  if (!useUser()?.premiumChatConfig?.enabled) return [{ contentType: 'premium', title: '' }];
  const tabs = getPremiumTabV4().slice(0, MOST);
  if (tabs.length < 2) return [{ contentType: 'premium_0', title: '' }];
  return tabs.map(({ default_text = '' }, place) => ({
    contentType: `premium_${place}`,
    title: default_text,
  }));
}

import { setStringAsync } from 'expo-clipboard';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';

/** Puts a text on the clipboard. Answers whether it is there; the member hears when it isn't. */
export async function copyText(text: string): Promise<boolean> {
  const isCopied = await setStringAsync(text).catch(() => false);
  if (!isCopied) alert(Strings.somethingWrong);
  return isCopied;
}

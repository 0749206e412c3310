import { entryOf } from '@/core/entryOf';
import type { ApiRequest } from '../http/ApiRequest';

/** A page's words in the language of the app around it, which the address or the browser names. */
export const translated = <Words>(
  { text, input }: ApiRequest,
  words: Readonly<Record<string, Words>> & { readonly en: Words },
): Words =>
  entryOf(words, (text('locale') || input.languages || '').slice(0, 2).toLowerCase()) ?? words.en;

import { ApiClient } from '@/api/ApiClient';

let blocked: RegExp | undefined;
let allowed: RegExp | undefined;

/** The service's words are parts of patterns. An empty list would match everything. */
const patternOf = (words: string[] | undefined, flags: string) =>
  words?.length ? new RegExp(words.join('|'), flags) : undefined;

/** Loads the words forbidden in live rooms. An invalid list keeps the last one in force. */
export async function fetchRestrictWords(): Promise<void> {
  const { blocklist, allowlist } = (await ApiClient.sharedInstance().fetchRestrictWords()) ?? {};
  if (!blocklist) return;
  const next = [patternOf(blocklist, 'i'), patternOf(allowlist, 'gi')];
  [blocked, allowed] = next;
}

export const checkHasDirtyWord = (text = ''): boolean =>
  Boolean(blocked?.test(allowed ? text.replace(allowed, ' ') : text));

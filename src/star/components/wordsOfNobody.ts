/*
 * Picks the text for an empty list by the first rule that fits, so the order of the tests matters,
 * and ends with a general text.
 */
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { type ContentType, kindOf } from '../state/contentTypes';

/** What an empty list says. */
export function wordsOfNobody(contentType: ContentType, hasWishes = false): string {
  const kind = kindOf(contentType);
  if (kind === 'rooms') return Strings.starListView_radioPlaceHolder;
  if (kind === 'hosts') return Strings.angelDefaultText;
  if (contentType === 'lead') return '線上用戶已被掃購一空，請持續下拉更新 ❤️';
  // Stands before the test of isAngel, so a set filter explains an empty 'starAll' to those
  // members too.
  if (hasWishes && (contentType === 'starAll' || contentType === 'starNearby'))
    return Strings.wantTargetEmpty;
  if (session.user?.isAngel && contentType === 'starAll') return Strings.starlistView_leadIsEmpty;
  if (contentType === 'recommend') return Strings.starlistView_recommentIsEmpty;
  if (contentType === 'whoViewsU') return Strings.starlistView_whoViewsUIsEmpty;
  return Strings.starListView_empty;
}

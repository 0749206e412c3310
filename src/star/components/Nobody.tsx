/*
 * Explains why a list is empty and, where something can be done about it, offers a button. The
 * text comes from words and the button from wayOn, two separate chains of tests on the content
 * type and the viewer's wishes, so a new content type may need a case in both.
 */
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { chooseLanguage } from '@/match/filter/chooseLanguage';
import { EmptyState } from '@/ui/EmptyState';
import { openSettings } from '@/ui/openSettings';
import { type ContentType, kindOf } from '../state/contentTypes';
import { changeWishes, useWishes } from '../state/wishes';
import { useListed } from './Listed';

function words(contentType: ContentType, hasGoal: boolean): string {
  const kind = kindOf(contentType);
  if (kind === 'rooms') return Strings.starListView_radioPlaceHolder;
  if (kind === 'hosts') return Strings.angelDefaultText;
  if (contentType === 'lead') return Strings.noLeads;
  if (contentType === 'recommend') return Strings.starlistView_recommentIsEmpty;
  if (contentType === 'whoViewsU') return Strings.starlistView_whoViewsUIsEmpty;
  // The particular lists above have their own texts, so a goal changes the text of the remaining
  // lists alone.
  if (hasGoal) return Strings.wantTargetEmpty;
  return session.user?.isAngel && contentType === 'starAll'
    ? Strings.starlistView_leadIsEmpty
    : Strings.starListView_empty;
}

/** Fills an empty list, with a button for the suggested action. */
export function Nobody({ contentType }: { contentType: ContentType }) {
  const { navigator } = useListed();
  const { wantTarget, voiceTypes } = useWishes();
  const hasGoal = wantTarget !== 'all';
  // Voice types count for the button but not for the text: with wantTarget 'all' and one voice
  // type, the general text appears with the button that resets both wishes.
  const isChoosy = hasGoal || voiceTypes.length > 0;

  /** For members with special wishes: searches for anybody. */
  const lookForAnybody = {
    text: Strings.wantTargetAll,
    onPress: () => changeWishes({ wantTarget: 'all', voiceTypes: [] }),
  };
  function wayOn() {
    if (kindOf(contentType) === 'rooms')
      return { text: Strings.useLanguage, onPress: () => chooseLanguage(navigator) };
    if (contentType === 'whoViewsU')
      return { text: Strings.editProfile, onPress: () => openSettings(navigator) };
    // Lists other than these two get no button, even when the viewer has special wishes.
    if (contentType !== 'starAll' && contentType !== 'starNearby') return undefined;
    if (isChoosy) return lookForAnybody;
    // Distance, age and language are chosen there.
    return session.user?.isAngel
      ? undefined
      : { text: Strings.setting, onPress: () => openSettings(navigator) };
  }
  return (
    <EmptyState picture="img_match_cat" title={words(contentType, hasGoal)} action={wayOn()} />
  );
}

import { useEffect, useState } from 'react';
import { clearStarCache } from '@/core/session/starLists';
import { useScreenEvent } from '@/core/useScreenEvent';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { type MatchFilter, matchFilter, mendAges, updateFilter } from '../matchFilter';

/** The filter while the member edits it. Changes are saved whenever the screen goes out of view. */
export function useFilterDraft(navigator: Navigator, onSaved?: () => void) {
  useUser();
  const [wishes, setWishes] = useState<Partial<MatchFilter>>({});
  useEffect(mendAges, []);

  async function save(): Promise<void> {
    const known: Partial<MatchFilter> = matchFilter();
    const isNew = ([wish, value]: [string, unknown]) =>
      JSON.stringify(value) !== JSON.stringify(known[wish as keyof MatchFilter]);
    const change: Partial<MatchFilter> = Object.fromEntries(Object.entries(wishes).filter(isNew));
    if (change.favor_languages?.length === 0) {
      Alerts.alert(Strings.somethingWrong, Strings.atLeastFavorLanguage);
      return;
    }
    // The member's record shows them from here on, unless the service refuses.
    setWishes({});
    if (Object.keys(change).length === 0 || !(await updateFilter(change))) return;
    // The old filter had found them.
    clearStarCache();
    onSaved?.();
  }
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'willDisappear') save();
  });

  const change = (wish: Partial<MatchFilter>) => setWishes((now) => ({ ...now, ...wish }));
  return { filter: { ...matchFilter(), ...wishes }, change };
}

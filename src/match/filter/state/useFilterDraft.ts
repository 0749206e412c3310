import { useEffect, useRef, useState } from 'react';
import { clearStarCache } from '@/core/session/starLists';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { type MatchFilter, matchFilter, mendAges, updateFilter } from '../matchFilter';

const isSame = (one: MatchFilter, other: MatchFilter) =>
  JSON.stringify(one) === JSON.stringify(other);

/** The filter while the member changes it. It is sent whenever its screen goes out of view. */
export function useFilterDraft(navigator: Navigator, onSaved?: () => void) {
  const [first] = useState(matchFilter);
  const [filter, setFilter] = useState(first);
  const sent = useRef(first);
  useEffect(mendAges, []);

  async function save(): Promise<void> {
    if (isSame(filter, first) && isSame(filter, sent.current)) return;
    if (filter.favor_languages.length === 0) {
      Alerts.alert(Strings.somethingWrong, Strings.atLeastFavorLanguage);
      return;
    }
    // Whoever takes the choice back may do so before the answer comes.
    sent.current = filter;
    if (!(await updateFilter(filter))) return;
    // They were found with the old filter.
    clearStarCache();
    onSaved?.();
  }
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'willDisappear') save();
  });

  const change = (wish: Partial<MatchFilter>) => setFilter((now) => ({ ...now, ...wish }));
  return { filter, change };
}

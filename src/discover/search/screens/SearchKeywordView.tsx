/*
 * Ties a search bar to a kept history and to live results. The typed text, once trimmed, decides
 * what stands below the bar: the beginning with earlier words while it is empty, otherwise clans
 * or members, depending on where the screen was opened from. Submitting a word or choosing an
 * earlier one reports a click and stores the word.
 */
import { useState } from 'react';
import { Constants } from '@/core/Constants';
import { SearchKeywordBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { Beginning } from '../components/Beginning';
import { FoundClans } from '../components/FoundClans';
import { FoundMembers } from '../components/FoundMembers';
import { SearchBar } from '../components/SearchBar';
import { createHistory } from '../state/createHistory';

/** Finds members, or clans, while their names are typed. */
export default function SearchKeywordView({
  navigator,
  viewFrom,
}: ScreenProps<'views.SearchKeywordView'>) {
  const { buttonClickEvent } = useScreenTracking('SearchKeywordView');
  const isForClans = viewFrom === 'clan';
  // The initialiser runs once, so the screen keeps one history, and one storage key, for as long
  // as it is mounted.
  const [history] = useState(() =>
    createHistory(isForClans ? Constants.CLAN_SEARCHES_KEY : Constants.SEARCHES_KEY),
  );
  const words = history.use();
  const [typed, setTyped] = useState('');
  // Spaces alone count as no word: they show the beginning and submit nothing.
  const word = typed.trim();
  const label = isForClans ? Strings.clanViewSearchID : Strings.searchKeywordView_searchUsers;

  function keep(wanted: string) {
    buttonClickEvent(isForClans ? SearchKeywordBtn.SearchClan : SearchKeywordBtn.SearchUser);
    void history.add(wanted);
  }
  // Passes the earlier word on directly, because `word` still holds the old text until the next
  // render.
  function choose(earlier: string) {
    setTyped(earlier);
    keep(earlier);
  }
  const found = { word, navigator, remember: () => void history.add(word) };
  return (
    <SceneContainer>
      <SearchBar
        label={label}
        value={typed}
        onChange={setTyped}
        onSubmit={() => word && keep(word)}
        close={() => navigator.close()}
      />
      {!word ? (
        <Beginning navigator={navigator} label={label} words={words} choose={choose} />
      ) : isForClans ? (
        <FoundClans {...found} />
      ) : (
        <FoundMembers {...found} buttonClickEvent={buttonClickEvent} />
      )}
    </SceneContainer>
  );
}

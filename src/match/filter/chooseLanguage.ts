import { rejectAfter } from '@/api/rejectAfter';
import { type LangData, LanguageListLoader } from '@/auth/languages/LanguageListLoader';
import { clearStarCache } from '@/core/session/starLists';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { matchFilter, updateFilter } from './matchFilter';

interface Choice {
  languages: readonly number[];
  langData?: LangData;
  update: (languages: number[]) => void;
}

/** Lists the languages in which the member can meet people. */
export const openLanguages = (navigator: Navigator, { update, ...choice }: Choice) =>
  navigator.push({
    screen: 'views.LanguageView',
    title: Strings.choiceLanguage,
    passProps: { selectionType: 'single', ...choice, update: (ids) => update(ids.map(Number)) },
  });

/** The list opens after half a second at the latest, if need be with the app's own languages. */
const PATIENCE_SECONDS = 0.5;
let isOpening = false;

/** Opens the list of languages outside the filter, and saves the choice. */
export async function chooseLanguage(navigator: Navigator): Promise<void> {
  if (isOpening) return;
  isOpening = true;
  const { langData } = await rejectAfter(
    PATIENCE_SECONDS,
    new LanguageListLoader().fetchData(),
  ).catch(() => ({ langData: undefined }));
  isOpening = false;
  openLanguages(navigator, {
    languages: matchFilter().favor_languages,
    langData,
    async update(favor_languages) {
      if (await updateFilter({ favor_languages })) clearStarCache();
    },
  });
}

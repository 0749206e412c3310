import { ApiClient } from '@/api/ApiClient';
import { ENGLISH } from '@/core/session/regions';
import { Strings } from '@/i18n/Strings';
import { languages as builtIn } from './selectableLanguages';

export interface Language {
  lang_id?: number;
  localized_name?: string;
  name?: string;
  /** Names a language without an id. */
  value?: number | string;
  /** Ends the key of the name's text when the language has no name of its own. */
  type?: string;
}

export type LanguageId = number | string;

/** The languages to offer, and the one that a new member of the country is given. */
export interface LangData {
  languages?: readonly Language[];
  default_lang_id?: number | null;
}

/** Gets the languages of the member's country, and names those that were chosen. */
export class LanguageListLoader {
  languageList: readonly Language[] = builtIn;
  fetchLangData?: { langData: LangData; languages: LanguageId[] };

  /** Always completes; without the server, with the languages that were known before. */
  fetchData = async () => {
    const reply: LangData = await ApiClient.sharedInstance()
      .fetchLanguagesV2()
      .catch(() => ({}));
    const { languages, default_lang_id } = reply;
    if (languages) {
      this.languageList = languages;
      this.fetchLangData = { langData: reply, languages: [default_lang_id ?? []].flat() };
    } else {
      this.fetchLangData = { langData: { languages: this.languageList }, languages: [ENGLISH] };
    }
    return this.fetchLangData;
  };

  /** The names in the order of the ids. */
  languagesDisplay = (ids: readonly LanguageId[], list = this.languageList): string => {
    const named = ids.map((id) => list.find(({ lang_id }) => String(lang_id) === String(id)));
    if (!named[0]) return Strings.selectLanguage;
    return named.flatMap((language) => language?.localized_name ?? []).join(', ');
  };
}

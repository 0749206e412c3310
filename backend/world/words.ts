import { entryOf } from '@/core/entryOf';
import { contentLanguage, servedAs } from '@/core/session/regions';
import type { Member } from './Member';

/** What the service says, in each language that the app speaks throughout. Some of it is there in others, too. */
export type Words<Said = string> = Readonly<
  Record<'en' | 'zh' | 'ko', Said> & Record<string, Said>
>;

/** For long tables. */
export const say = (en: string, zh: string, ko: string): Words => ({ en, zh, ko });

/** Somebody who reads words: a request, or a member, who reads what their app has last asked in. */
export interface Reader {
  /** The language of the app, by its two letters. */
  readonly language?: string;
}

export const wordsFor = <Said>({ language }: Reader, words: Words<Said>): Said =>
  entryOf(words, language) ?? words.en;

/** Which of the languages that everything is said in the reader reads. */
export const languageFor = (reader: Reader): 'en' | 'zh' | 'ko' =>
  wordsFor<'en' | 'zh' | 'ko'>(reader, { en: 'en', zh: 'zh', ko: 'ko' });

/** Where words go by region, such as the tabs of live rooms: its name there, and its language. */
const languageOfRegion: Readonly<Record<string, string>> = {
  tw: 'zh',
  hk: 'zh',
  kr: 'ko',
  jp: 'ja',
};

/** Reads the language of a region. */
export const readerIn = (region: string): Reader => ({
  language: entryOf(languageOfRegion, region) ?? region,
});

export const wordsIn = <Said>(region: string, words: Words<Said>): Said =>
  wordsFor(readerIn(region), words);

/** In a live room everybody reads the host's language, by the region for which they stream. */
export const readerOf = ({
  favor_languages: [region],
}: Pick<Member, 'favor_languages'>): Reader => ({
  language: contentLanguage(servedAs(region)),
});

/** For whatever only a fault of the program can cause. */
export const somethingWrong: Words = {
  en: 'Something went wrong.',
  zh: '發生了一點問題。',
  ko: '오류가 발생했어요.',
};

import { entryOf } from '@/core/entryOf';

/** What the service says, in each language that the app speaks throughout. Some of it is there in others, too. */
export type Words<Said = string> = Readonly<
  Record<'en' | 'zh' | 'ko', Said> & Record<string, Said>
>;

/** Somebody who reads words: a request, or a member, who reads what their app has last asked in. */
export interface Reader {
  /** The language of the app, by its two letters. */
  readonly language?: string;
}

export const wordsFor = <Said>({ language }: Reader, words: Words<Said>): Said =>
  entryOf(words, language) ?? words.en;

/** For whatever only a fault of the program can cause. */
export const somethingWrong: Words = {
  en: 'Something went wrong.',
  zh: '發生了一點問題。',
  ko: '문제가 발생했어요.',
};

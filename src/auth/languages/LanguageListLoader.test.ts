/*
 * Tests the naming of chosen languages and the fallbacks of loading, with HTTP and texts mocked
 * but the API client real.
 */
import { request } from '@/platform/http';
import { LanguageListLoader } from './LanguageListLoader';

jest.mock('@/platform/http', () => ({ request: jest.fn() }));
jest.mock('@/i18n/Strings', () => ({ Strings: { selectLanguage: 'Select' } }));

const answer = (body: object) =>
  jest.mocked(request).mockResolvedValue({ status: 200, body: JSON.stringify(body) });

it('names the chosen languages in their order', () => {
  const { languagesDisplay } = new LanguageListLoader();
  // The string '3' matches a numeric id. An unknown id in first place gives the prompt; further on
  // it is left out.
  const names = [[], [6, 1], ['3'], [99, 1], [1, 99]].map((ids) => languagesDisplay(ids));
  expect(names).toEqual(['Select', '日本語, English', '粵語', 'Select', 'English']);
});

it('falls back on the last list that it got', async () => {
  const loader = new LanguageListLoader();
  const languages = [{ lang_id: 0, localized_name: 'Esperanto' }];
  // A default id of 0 must survive, although it is falsy.
  answer({ languages, default_lang_id: 0 });
  expect((await loader.fetchData()).languages).toEqual([0]);
  answer({ languages });
  expect((await loader.fetchData()).languages).toEqual([]);

  // A rejected request and a reply without languages end alike: the last list stays, with English
  // chosen.
  jest.mocked(request).mockRejectedValue(new TypeError('Network request failed'));
  expect(await loader.fetchData()).toEqual({ langData: { languages }, languages: [1] });
  answer({ error: 'No' });
  expect(await loader.fetchData()).toEqual({ langData: { languages }, languages: [1] });
  expect(loader.languagesDisplay([0])).toBe('Esperanto');
});

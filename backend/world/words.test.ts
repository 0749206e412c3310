/** @jest-environment node */

import { ApiRequest } from '../http/ApiRequest';
import type { World } from './World';
import { wordsFor } from './words';

// Each row holds the app's locale, the accepted languages and the expected result. A locale goes
// first even if nothing is said in it, and "constructor" must not find an inherited property.
it.each([
  ['', 'ar,en;q=0.9', 'ar'],
  ['', 'AR-EG', 'ar'],
  ['', 'de-DE,ar;q=0.9', 'en'],
  ['', undefined, 'en'],
  ['ar', 'en-US', 'ar'],
  ['de', 'ar', 'en'],
  ['constructor', undefined, 'en'],
])('speaks as the app does: %s %s', (locale, languages, spoken) => {
  const request = new ApiRequest({} as World, [], { fields: { locale }, languages });
  expect(wordsFor(request, { en: 'en', zh: 'zh', ko: 'ko', ar: 'ar' })).toBe(spoken);
});

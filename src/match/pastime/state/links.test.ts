/*
 * Checks both link helpers. The `leadsOut` rows rest on the marks in `settings.OUTSIDE_LINKS`; the
 * last two are near misses, with a mark in the query or inside a longer name.
 */
import { leadsOut } from './leadsOut';
import { siteName } from './siteName';

it.each([
  ['https://m.reader.com.tw/night', 'Reader'],
  ['https://www.reader.com', 'Reader'],
  ['https://music.reader.org/', 'Music.reader.org'],
])('calls %s %s', (url, name) => expect(siteName(url)).toBe(name));

it.each([
  ['https://apps.apple.com/app/1', true],
  ['https://friends.onelink.me/x', true],
  ['https://reader.com/go?_open_app&redirect=1', true],
  ['https://reader.com/?from=apps.apple.com', false],
  ['https://notapp.link/', false],
])('knows whether %s opens another app', (url, isOutside) => {
  expect(leadsOut(url)).toBe(isOutside);
});

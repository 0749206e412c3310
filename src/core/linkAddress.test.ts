/*
 * Tries addresses as members type them: the host needs a dot and an ending of two or more letters,
 * which rules out `localhost`, `example.c` and bare numbers.
 */
import { fullAddress, isLinkAddress } from './linkAddress';

it.each([
  ['quietcafes.example', true],
  ['https://a-b.example:8080/map?to=1#here', true],
  ['HTTP://Example.com/a b', true],
  ['localhost', false],
  ['example.c', false],
  ['10.0.0.1', false],
  ['javascript:alert(1)', false],
  ['ftp://example.com', false],
  ['look: example.com', false],
  ['example.com?to=1', false],
])('takes "%s" as a link: %s', (text, isLink) => {
  expect(isLinkAddress(text)).toBe(isLink);
});

it('leads to a web page also where nobody has said so', () => {
  expect(['a.example/x', 'http://a.example'].map(fullAddress)).toEqual([
    'https://a.example/x',
    'http://a.example',
  ]);
});

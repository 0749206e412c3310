import { readMarkup } from './readMarkup';

const word = (text: string, look: object = {}) => ({ text, ...look });

it.each<[string, object[]]>([
  ['Plain &amp; &#39;simple&#x27; &copy; 1 < 2', [word("Plain & 'simple' &copy; 1 < 2")]],
  [
    '<p>One <b>two <i>three</b></i></p>\n<p>four</p>',
    [
      word('One '),
      word('two ', { isStrong: true }),
      word('three', { isStrong: true, isSlanted: true }),
      word('\n'),
      word('four'),
    ],
  ],
  [
    '<a class=x href="https://a.example/?b=1&amp;c=2" onclick="steal()">here</a>',
    [word('here', { link: 'https://a.example/?b=1&c=2' })],
  ],
  ['<a href="javascript:steal()">no</a>', [word('no')]],
  ['<a href=" java&#115;cript:steal()">no</a>', [word('no')]],
  ['<a title="x href=\'https://a.example\'" href="data:text/html,x">no</a>', [word('no')]],
  ['a<script>steal()</script >b<style>p{}', [word('ab')]],
  ['<img src=x onerror="steal(\'>\')">after<!-- steal() -->', [word('after')]],
  ['<svg/onload=steal()><iframe src="https://a.example"></iframe>', []],
])('makes words and web links of %s, and nothing else', (markup, words) => {
  expect(readMarkup(markup)).toEqual(words);
});

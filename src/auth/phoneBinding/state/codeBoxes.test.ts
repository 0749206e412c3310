/*
 * Checks typeInto with a table in which a string of six characters stands for the boxes and a dot
 * for an empty one.
 */
import { typeInto } from './codeBoxes';

it.each<[what: string, before: string, place: number, text: string, after: string, focus: number]>([
  ['a digit', '......', 0, '1', '1.....', 1],
  ['the last digit', '12345.', 5, '6', '123456', 5],
  ['a pasted code', '......', 0, '123456', '123456', 5],
  ['a code pasted too late', '1.....', 4, '2345', '1...23', 5],
  ['a second digit in a filled box', '1.....', 0, '12', '12....', 2],
  ['nothing any more', '123...', 2, '', '12....', 1],
  ['nothing in the last filled box', '..3...', 2, '', '......', 0],
])('takes %s', (_, before, place, text, after, focus) => {
  // "1....." becomes one "1" and five empty texts; the expectation turns the result back into dots
  // for comparison.
  const boxes = [...before].map((character) => character.replace('.', ''));
  const [result, next] = typeInto(boxes, place, text);
  expect([result.map((character) => character || '.').join(''), next]).toEqual([after, focus]);
});

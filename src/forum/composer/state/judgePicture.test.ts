import { judgePicture } from './judgePicture';

const OPEN = 2;
const STRICT = 1;
const JAPANESE = 6;
const forumAttachPictureConfig = { enabled_sensitive_languages: [OPEN] };
const woman = { forumAttachPictureConfig };
const man = { ...woman, gender: true };
const host = { ...woman, isAngel: true };

it.each([
  ['a landscape', man, STRICT, 2, 0],
  ['one that nothing is said about', man, STRICT, undefined, 0],
  ['one that nobody could judge', woman, OPEN, -1, 'undecided'],
  ['a naked woman by herself', woman, OPEN, 0, 1],
  ['a naked man', man, OPEN, 0, 'bare'],
  ['a man in swimming trunks', man, OPEN, 1, 1],
  ['the same where all may look', man, STRICT, 1, 'bare'],
  ['the same from a post that has no language', woman, undefined, 1, 'bare'],
  ['whatever a host shows to Japan', host, JAPANESE, 0, 0],
  ['what the same host shows elsewhere', host, STRICT, 0, 'bare'],
])('judges %s', (_, author, language, label, expected) => {
  const judgement = judgePicture({ rate: 0.9, label }, author, language);
  expect(judgement).toEqual(
    typeof expected === 'string'
      ? expected
      : { tupu_score: 0.9, tupu_label: label, category: expected },
  );
});

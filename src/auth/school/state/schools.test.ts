/*
 * Checks which addresses count as a school's own, and how a search spreads schools over the
 * regions.
 */
import { isSchoolAddress, schoolsByRegion } from './schools';

// The two names stand for each other, so 'one' accepts an address at 'uno' and the reverse.
jest.mock('@/core/settings', () => ({ settings: { SCHOOL_DOMAIN_ALIASES: 'one uno' } }));

// A name must fill a whole part of the host: '.notabc.edu.tw.' holds no '.abc.'.
it.each([
  ['me@abc.edu.tw', 'abc', true],
  ['me@abc.edu.tw.com', 'abc', false],
  ['me@abc.edu.TW', 'abc', false],
  ['me@other.edu.tw', 'abc', false],
  ['me@uno.edu.tw', 'one', true],
  ['me@one.edu.tw', 'uno', true],
  ['me@notabc.edu.tw', 'abc', false],
  ['abc@other.edu.tw', 'abc', false],
  ['me.abc.edu.tw', 'abc', false],
  ['me@mail.example', 'military', true],
  ['', 'military', false],
  ['me@any.edu.tw', '', false],
])('%j of the school %j: %s', (email, domain, isOfSchool) => {
  expect(isSchoolAddress(email, domain)).toBe(isOfSchool);
});

it('finds schools by name and domain, and keeps every region', () => {
  const schools = [
    { school_name: '台灣大學', school_domain: 'ntu', locate: 'north' },
    { school_name: '海外', school_domain: 'foreign', locate: 'foreign' },
    { school_name: '軍校', school_domain: 'military', locate: 'taiwan' },
    { school_name: '不明', school_domain: 'ntx', locate: 'nowhere' },
  ];
  const found = (search: string) =>
    schoolsByRegion(schools, search).map(({ data }) => data.map((school) => school.school_domain));
  // 'ntx' is missing because no region lists 'nowhere'. The last region takes two places and keeps
  // the order of the input.
  expect(found('')).toEqual([['ntu'], [], [], [], [], ['foreign', 'military']]);
  expect(found('NT')).toEqual([['ntu'], [], [], [], [], []]);
  expect(found('海')).toEqual([[], [], [], [], [], ['foreign']]);
});

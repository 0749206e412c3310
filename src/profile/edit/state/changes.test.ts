/*
 * Checks what a save sends: the changed fields in the service's format, or undefined when nothing
 * differs. The first table changes one part of a fixed profile, the second compares lists of
 * pictures before and after.
 */
import { changesIn } from './changes';
import { type Profile, withIntro } from './Profile';
import { withPictures } from './pictures';

const refused = { id: 1, review_status: 'rejected' };
const [two, three, four] = [{ id: 2 }, { id: 3 }, { id: 4 }];

/**
 * Tea has an id and Rain has none, so they belong to interest_ids and interest_texts. Without an
 * intro of its own, the profile's intro reads as Tea, which is why setting it to Tea changes
 * nothing.
 */
const profile: Profile = {
  birthday: '1999-04-07',
  voice: { id: 7 },
  profilePicture: two,
  profilePictures: [three],
  interests: [{ id: 5, title: 'Tea' }, { title: 'Rain' }],
  voiceType: 'husky',
};

it.each<[string, Partial<Profile>, object | undefined]>([
  ['nothing', {}, undefined],
  ['the birthday', { birthday: '1998-04-07' }, { birthday: '1998-04-07' }],
  ['a voice that was removed', { voice: undefined }, { voice_id: null }],
  ['a kind of voice that was taken back', { voiceType: undefined }, { voice_type: null }],
  [
    'the intro',
    withIntro(profile, 'Hi'),
    { intro: 'Hi', interest_ids: [], interest_texts: ['Hi'] },
  ],
  ['an intro as it was', withIntro(profile, 'Tea'), undefined],
  ['pictures that are all gone', withPictures([]), { profile_picture_id: '', picture_array: [] }],
])('tells the service of %s', (_, change, told) => {
  expect(changesIn(profile, { ...profile, ...change })).toEqual(told);
});

// In the first row the refused picture is skipped, so 2 is the main one before and after, and only
// the others differ. Both fields are sent all the same, as they are in each row with a change.
it.each`
  before                  | after                 | main         | others
  ${[refused, two]}       | ${[two, three]}       | ${2}         | ${[3]}
  ${[refused, two, four]} | ${[two, four, three]} | ${2}         | ${[4, 3]}
  ${[two, three]}         | ${[two, refused]}     | ${2}         | ${[]}
  ${[two, three]}         | ${[three, two]}       | ${3}         | ${[2]}
  ${[two, three]}         | ${[two, three]}       | ${undefined} | ${undefined}
`(
  'keeps every accepted picture, and no refused one ($main, $others)',
  ({ before, after, main, others }) => {
    const profile = ([profilePicture, ...profilePictures]: object[]) => ({
      profilePicture,
      profilePictures,
    });
    const sent = changesIn(profile(before), profile(after));
    expect([sent?.profile_picture_id, sent?.picture_array]).toEqual([main, others]);
  },
);

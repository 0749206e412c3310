/*
 * Pins down which entries count as missing and which picture ids are sent under each rule.
 */
import { type ProfileFields, problemsIn, profileOf } from './profileFields';

const empty: ProfileFields = { name: '   ', languages: [] };
/**
 * False is a valid gender and must not count as missing. Months start at 0, so 3 is April and is
 * sent as 1999/4/7. The ids 1, 2 and 3 differ to show which picture was used.
 */
const filled: ProfileFields = {
  name: ' Lea',
  gender: false,
  birthday: new Date(1999, 3, 7),
  languages: [0],
  pictures: { blur: { id: 1 }, normal: { id: 2 } },
  profilePictureId: 3,
};

it('names everything that is missing', () => {
  expect(problemsIn(empty, {})).toEqual([
    'nameEmptyError',
    'pictureEmptyError',
    'genderError',
    'birthdayError',
  ]);
  expect(problemsIn(empty, { skipAvatar: true })).not.toContain('pictureEmptyError');
  expect(problemsIn(filled, {})).toEqual([]);
});

it.each([
  [{}, { picture_id: 1, profile_picture_id: 2 }],
  [{ skipAvatar: true }, { profile_picture_id: 3 }],
  [{ enableSignupUploadAvatar: true }, { profile_picture_id: 3 }],
])('sends with %j the pictures %j', (rules, pictures) => {
  const profile = { name: ' Lea', gender: false, birthday: '1999/4/7', languages: [0] };
  expect(profileOf(filled, rules)).toEqual({ ...profile, ...pictures });
});

import { acceptedPictures, changesIn } from './changes';
import { type Profile, withIntro } from './Profile';
import { picturesOf, withPictures } from './pictures';

const picture = (id: number, review_status?: 'passed' | 'pending' | 'rejected') => ({
  id,
  review_status,
});
const profile: Profile = {
  name: 'Lea',
  birthday: '1999-04-07',
  gender: false,
  voice: { id: 7 },
  profilePicture: picture(1, 'rejected'),
  profilePictures: [picture(2), picture(3, 'rejected'), picture(4, 'pending')],
  interests: [{ id: 5, title: 'Tea' }, { title: 'Rain' }],
  targetLabel: 'all',
  voiceType: 'husky',
};

it.each<[string, Partial<Profile>, object | undefined]>([
  ['nothing', {}, undefined],
  ['an equal list', { profilePictures: [...(profile.profilePictures ?? [])] }, undefined],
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

it('shows no refused picture, and gives the first accepted one the main place', () => {
  expect(picturesOf(profile).map(({ id }) => id)).toEqual([2, 4]);
  expect(acceptedPictures(profile)).toEqual({ profile_picture_id: 2, picture_array: [4] });
});

import type { User } from '@/models/User';

const fields = [
  'name',
  'birthday',
  'gender',
  'voice',
  'picture',
  'profilePicture',
  'profilePictures',
  'interests',
  'intro',
  'targetLabel',
  'voiceType',
] as const satisfies (keyof User)[];

/** What members write about themselves. It is changed here by new values, never in place. */
export type Profile = Pick<User, (typeof fields)[number]>;

export const profileOf = (user: User): Profile =>
  Object.fromEntries(fields.map((field) => [field, user[field]]));

/** What others read about the member. */
export const introOf = ({ intro, interests }: Profile) => intro || interests?.[0]?.title || '';

/** A changed intro takes the place of all interests, as others read them; one that is the same again leaves them. */
export const withIntro = (before: Profile, intro: string): Partial<Profile> =>
  intro === introOf(before)
    ? { intro: before.intro, interests: before.interests }
    : { intro, interests: [{ title: intro }] };

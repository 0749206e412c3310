import type { User } from '@/models/User';

/** The editable fields. Those that belong together change together. */
const parts = [
  ['name'],
  ['birthday'],
  ['gender'],
  ['voice'],
  ['picture'],
  ['profilePicture', 'profilePictures'],
  ['interests', 'intro'],
  ['targetLabel'],
  ['voiceType'],
] as const satisfies readonly (readonly (keyof User)[])[];

type Field = (typeof parts)[number][number];

/** Replace its values, never change them in place. */
export type Profile = Pick<User, Field>;

export const profileOf = (user: User): Profile =>
  Object.fromEntries(parts.flat().map((field) => [field, user[field]]));

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The member's changes, applied to the profile that the service has now. */
export function carriedOver(before: Profile, profile: Profile, now: Profile): Profile {
  const own = parts.filter((fields) =>
    (fields as readonly Field[]).some((field) => !isSame(before[field], profile[field])),
  );
  return { ...now, ...Object.fromEntries(own.flat().map((field) => [field, profile[field]])) };
}

/** The intro that others read. */
export const introOf = ({ intro, interests }: Profile) => intro || interests?.[0]?.title || '';

/** A changed intro replaces all interests, since others read it in their place; an unchanged one keeps them. */
export const withIntro = (before: Profile, intro: string): Partial<Profile> =>
  intro === introOf(before)
    ? { intro: before.intro, interests: before.interests }
    : { intro, interests: [{ title: intro }] };

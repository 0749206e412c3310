import type { Profile } from './Profile';
import { picturesOf } from './pictures';

/** The profile in the service's format. */
function updateOf(profile: Profile) {
  const { name, birthday, gender, voice, picture, intro, interests = [] } = profile;
  const [main, ...others] = picturesOf(profile);
  return {
    name,
    birthday,
    gender,
    voice_id: voice?.id ?? null,
    picture_id: picture?.id,
    profile_picture_id: main?.id ?? '',
    picture_array: others.map(({ id }) => id),
    interest_ids: interests.flatMap(({ id }) => id ?? []),
    interest_texts: interests.flatMap(({ id, title }) => (id === undefined ? (title ?? '') : [])),
    intro,
    target_label: profile.targetLabel,
    voice_type: profile.voiceType ?? null,
  };
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The changed fields; undefined when there are none. The others may have been changed on another phone meanwhile. */
export function changesIn(before: Profile, after: Profile) {
  const old: Record<string, unknown> = updateOf(before);
  const changed = Object.fromEntries(
    Object.entries(updateOf(after)).filter(([field, value]) => !isSame(value, old[field])),
  );
  if (Object.keys(changed).length === 0) return undefined;
  // Where one field is not sent, the service keeps its pictures, and a refused main one stays in its place.
  const hasPictures = 'profile_picture_id' in changed || 'picture_array' in changed;
  return hasPictures ? { ...changed, ...acceptedPictures(after) } : changed;
}

/** The pictures without the refused ones, to be saved. */
export function acceptedPictures(profile: Profile) {
  const { profile_picture_id, picture_array } = updateOf(profile);
  return { profile_picture_id, picture_array };
}

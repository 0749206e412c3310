import {
  LONGEST_CHOICE,
  LONGEST_INTRO,
  LONGEST_NAME,
  MOST_CHOICES,
  MOST_PICTURES,
} from '@/models/lengths';
import type { ApiRequest } from '../http/ApiRequest';
import type { Member } from '../world/Member';
import { nameless, unreadable } from '../world/refusals';

/** The longest texts for fields that members may write themselves. Balances, rights and prices are not among them. */
const texts = {
  name: LONGEST_NAME,
  intro: LONGEST_INTRO,
  target_label: LONGEST_CHOICE,
  survey_from: LONGEST_CHOICE,
  online_status: LONGEST_CHOICE,
  voice_type: LONGEST_CHOICE,
};
const flags = ['gender', 'safe_mode'] as const;

/** Devices write a date with slashes or dashes, with or without zeros. */
function dateOf(text: string): string {
  const parts = text.split(/[/-]/).map((part) => part.padStart(2, '0'));
  const date = parts.join('-');
  if (parts.length !== 3 || Number.isNaN(Date.parse(date))) throw unreadable();
  return date;
}

/** Interests are chosen by their ids or written freely; what a request leaves out stays. */
function interestsIn({ me, has, records, texts, numbers }: ApiRequest): Member['interests'] {
  const isNamed = ({ id }: { id?: number }) => id !== undefined;
  const titles = has('interests')
    ? records('interests', MOST_CHOICES).map(({ text }) => text('title', LONGEST_INTRO))
    : texts('interest_texts', MOST_CHOICES, LONGEST_INTRO);
  const chosen = has('interest_ids') ? numbers('interest_ids') : undefined;
  return [
    ...(has('interests') ? [] : me.interests.filter(isNamed)).filter(
      ({ id }) => !chosen || chosen.includes(Number(id)),
    ),
    ...(has('interests') || has('interest_texts')
      ? titles.filter(Boolean).map((title) => ({ title }))
      : me.interests.filter((interest) => !isNamed(interest))),
  ];
}

/** Takes over the fields of a profile form, whichever of them were sent. */
export function fillProfile(request: ApiRequest): Member {
  const { world, me, has, text, number, flag, numbers } = request;
  if (has('name') && !text('name')) throw nameless();
  const written = Object.entries(texts).map(([key, longest]) => [key, text(key, longest)] as const);
  const birthday = has('birthday') ? dateOf(text('birthday')) : me.birthday;
  const interests = interestsIn(request);
  const languages = numbers('languages', MOST_CHOICES);
  const shown = numbers('picture_array', MOST_PICTURES);
  // Either all of the form is taken, or nothing.
  Object.assign(me, Object.fromEntries(written.filter(([key]) => has(key))), { birthday });
  for (const key of flags) if (has(key)) Object.assign(me, { [key]: flag(key) });
  if (has('languages')) {
    me.languages = languages;
    if (languages[0]) me.favor_languages = [languages[0]];
  }
  me.interests = interests;
  const pictures = world.files.picturesOf(me);
  if (has('voice_id')) me.voice = world.files.voicesOf(me).get(number('voice_id'));
  if (has('picture_id')) me.picture = pictures.get(number('picture_id'));
  if (has('profile_picture_id')) {
    me.profile_picture = pictures.get(number('profile_picture_id'));
    me.picture ??= me.profile_picture;
  }
  if (has('picture_array')) me.profile_pictures = shown.flatMap((id) => pictures.get(id) ?? []);
  return me;
}

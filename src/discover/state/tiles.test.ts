/*
 * Gives one member every feature, takes away one circumstance at a time and checks exactly which
 * tiles disappear.
 */
import { CHINESE, ENGLISH } from '@/core/session/regions';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { tilesFor } from './tiles';

const on = { enabled: true };
/** A member with every feature. */
const everything = {
  countryCode: 'TW',
  isValidVersionInReview: false,
  favorLanguages: [CHINESE],
  forumConfig: on,
  groupConfig: on,
  textMatchConfig: on,
  pearlGachaConfig: on,
  liveGameConfig: { ...on, available_games: [{ game_id: 1 }] },
  enableMostPopularAngelsOnDiscoverTab: true,
  enabledPopularityStreamersOnDiscoverTab: on,
};

/**
 * The country and the review flag go to the session and the other fields to a new user, since the
 * tiles' conditions read both. An override replaces a whole field, not parts of it.
 */
function idsFor(circumstances: Partial<typeof everything>): string[] {
  const { countryCode, isValidVersionInReview, ...fields } = { ...everything, ...circumstances };
  Object.assign(session, { countryCode, isValidVersionInReview });
  session.user = Object.assign(new User(), fields);
  return tilesFor(session.user).map(({ id }) => id);
}

it.each<[who: string, Partial<typeof everything>, lacks: string[]]>([
  ['Korea', { countryCode: 'KR' }, ['mostPopular']],
  ['the United States', { countryCode: 'US' }, ['mostPopular', 'gameLobby']],
  ['another language', { favorLanguages: [ENGLISH] }, ['streamerRecommend']],
  ['a version under review', { isValidVersionInReview: true }, ['gameLobby']],
  ['a service without clans', { groupConfig: { enabled: false } }, ['clan']],
])('leaves out what is not for members of %s', (_, circumstances, lacks) => {
  // Must be worked out first, because the next call to `idsFor` overwrites the shared session.
  const shown = idsFor(circumstances);
  // An exact match also proves that no further tile went missing.
  expect(idsFor({}).filter((id) => !shown.includes(id))).toEqual(lacks);
});

import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { tilesFor } from './tiles';

const on = { enabled: true };
const everything: Partial<User> = {
  forumConfig: on,
  groupConfig: on,
  textMatchConfig: on,
  pearlGachaConfig: on,
  liveGameConfig: { ...on, available_games: [{ game_id: 1 }] },
  enableMostPopularAngelsOnDiscoverTab: true,
  enabledPopularityStreamersOnDiscoverTab: on,
};
const usual = ['forum', 'clan', 'randomTextChat', 'pearlGacha', 'voiceRoom'];

it.each<[string, number, Partial<User>, string[], boolean?]>([
  ['US', 1, {}, ['voiceRoom']],
  ['US', 1, everything, usual],
  ['US', 2, everything, [...usual, 'streamerRecommend']],
  ['KR', 10, everything, [...usual, 'gameLobby']],
  ['TW', 1, everything, [...usual, 'mostPopular', 'gameLobby']],
  ['TW', 1, everything, [...usual, 'mostPopular'], true],
])(
  'leads members in %s with language %i to what is for them',
  (country, language, fields, ids, isInReview = false) => {
    Object.assign(session, { countryCode: country, isValidVersionInReview: isInReview });
    session.user = Object.assign(new User(), { favorLanguages: [language] }, fields);
    expect(
      tilesFor(session.user)
        .map(({ id }) => id)
        .sort(),
    ).toEqual([...ids].sort());
  },
);

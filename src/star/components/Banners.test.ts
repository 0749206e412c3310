/*
 * Checks where `withConfigured` places the configured banners among the campaigns and which of
 * them it drops. Titles of one letter make the resulting order readable as a word.
 */
import type { ActionBanner } from '@/core/config/banners';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { withConfigured } from './Banners';

/**
 * By default a banner passes the filters for place and language, so each case states only what
 * differs.
 */
const banner = (banner_title: string, more: ActionBanner = {}): ActionBanner => ({
  enabled: true,
  version: 1,
  filter_languages: 2,
  display_at: ['live'],
  banner_title,
  ...more,
});
const campaigns = [{ banner_title: 'C' }, { banner_title: 'D' }];

// In the second case `show_first` is set on B alone and changes nothing, since only the first
// banner decides.
it.each([
  [
    'before the campaigns when the first says so',
    [banner('A', { show_first: true }), banner('B')],
    'ABCD',
  ],
  ['behind them otherwise', [banner('A'), banner('B', { show_first: true })], 'CDAB'],
  ['only in their place', [banner('A', { display_at: ['angel'] }), banner('B')], 'CDB'],
  ['only in their language', [banner('A', { filter_languages: 10 })], 'CD'],
])('puts the configured banners %s', (_, configured, order) => {
  // Cantonese members get the Chinese configuration.
  session.user = Object.assign(new User(), { favorLanguages: [3] });
  session.config = { angel_live_action_banner: configured };
  const shown = withConfigured('live', campaigns).map(({ banner_title }) => banner_title);
  expect(shown.join('')).toBe(order);
});

/*
 * Puts a made-up member straight into the session and reads the tabs back through `UserTabs`,
 * which keeps no list of its own. So a test has to sign in before it asks, and replaces the member
 * of the test before.
 */
import { User } from '@/models/User';
import { session } from '../session/state';
import { UserTabs } from './UserTabs';

const signIn = (tabs: string[], { hideTumo = false, isStarLocked = false } = {}) => {
  session.user = Object.assign(new User(), {
    tabs,
    hideTumo,
    isStarTabLocked: async () => isStarLocked,
  });
};

describe('UserTabs', () => {
  it.each([
    { country: 'TW', given: ['online-game', 'match'], kept: ['online-game', 'match'] },
    { country: 'JP', given: ['online-game', 'match'], kept: ['match'] },
    { given: ['star', 'match', 'live'], kept: ['star', 'match', 'live'] },
    { given: ['star', 'match', 'live'], isStarLocked: true, kept: ['match', 'live'] },
    { given: ['star', 'match', 'live'], hideTumo: true, kept: ['star', 'match'] },
  ])('keeps $kept of $given', async ({ country, given, kept, ...member }) => {
    // Set for each row, even to undefined, so that no row inherits the country of the one before.
    session.countryCode = country;
    signIn(given, member);
    await UserTabs.initUserTabs();
    expect(UserTabs.getUserTabsIds()).toEqual(kept);
  });

  it('finds the page of a button beside a tab that has none', () => {
    signIn(['online-game', 'match', 'ollive']);
    expect(UserTabs.getUserTabsIcons()).toEqual(['match', 'ollive']);
    expect(UserTabs.determineTabIndex('match')).toBe(1);
    // One is a tab the member lacks, one has no page, one is no id: `findIndex(isKnown)` skips
    // 'online-game' at 0 and gives 1.
    for (const id of ['forum', 'online-game', undefined])
      expect(UserTabs.determineTabIndex(id)).toBe(1);
  });

  it('puts the unlocked star tab first, once', () => {
    signIn(['match', 'forum']);
    UserTabs.unlockStarTab();
    UserTabs.unlockStarTab();
    expect(UserTabs.getUserTabsIds()).toEqual(['star', 'match', 'forum']);
  });
});

/*
 * Checks which pictures and names the level badges show, and the rules behind them: caps, hidden
 * levels, privileges and colour bands. Badges are rendered into the page and recognised by the
 * file names of their images. Strings must be loaded before the badge modules, so those are
 * imported dynamically, and at the top only as types.
 */
import { render, screen } from '@testing-library/react';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { getGLevelStyle } from './gLevels';
import type { VipLevelBadge as Badge } from './VipLevelBadge';

type Props = Parameters<typeof Badge>[0];

describe('level badges', () => {
  // The module reads the names of levels when it loads.
  let VipLevelBadge: typeof Badge;
  let LevelBadgeImage: typeof import('./LevelBadgeImage').LevelBadgeImage;
  beforeAll(async () => {
    await loadStrings('en');
    ({ VipLevelBadge } = await import('./VipLevelBadge'));
    ({ LevelBadgeImage } = await import('./LevelBadgeImage'));
  });
  // A fresh user for each test, because one of them switches levels off on the shared session.
  beforeEach(() => {
    session.user = Object.assign(new User(), { enableVLevel: true });
  });

  // Cuts the asset's name out of the address: one ending in `icon_vip_lv3.png` gives
  // `icon_vip_lv3`, as `\w` stops at the dot.
  const pictures = () =>
    [...document.querySelectorAll('img')].map(({ src }) => src.match(/icon_\w+/)?.[0]);

  // Each row gives the props, the expected picture and the expected visible name. The bullet
  // expects no name because it carries it only as a label, not as text.
  it.each<[string, Props, string | undefined, string | undefined]>([
    ['a plain level has no name', { vipBadgeLevel: 3 }, 'icon_vip_lv3', undefined],
    ['a noble one has', { vipBadgeLevel: 5 }, 'icon_vip_lv5', 'Swordsman'],
    ['above the highest', { vipBadgeLevel: 99 }, 'icon_vip_lv11', 'Divine King'],
    ['none', { vipBadgeLevel: 0 }, undefined, undefined],
    ['plain in the forum', { vipBadgeLevel: 4, viewFrom: 'Forum' }, undefined, undefined],
    ['in a bullet', { vipBadgeLevel: 7, viewFrom: 'BulletComment' }, 'icon_vip_lv7', undefined],
  ])('VIP: %s', (_, props, picture, name) => {
    render(<VipLevelBadge {...props} />);
    expect(pictures()).toEqual(picture ? [picture] : []);
    // `getByText` throws if the name is missing, so it needs no `expect`.
    if (name) screen.getByText(name);
    else expect(document.body.textContent).toBe('');
  });

  it('shows nobody’s VIP level to a member who has switched levels off', () => {
    Object.assign(session.user ?? {}, { enableVLevel: false });
    render(<VipLevelBadge vipBadgeLevel={8} />);
    render(<LevelBadgeImage vipBadgeLevel={8} />);
    // Looks at the whole page, so it covers both badges rendered above.
    expect(pictures()).toEqual([]);
  });

  it.each([
    [3, ['Level Badge']],
    [9, ['Pope Badge', 'Pope Special Bullets', 'Pope Entrance Effect', 'Incognito Mode']],
    [12, []],
  ])('VIP level %i brings to live rooms: %j', async (level, names) => {
    // Imported here, after `beforeAll` has loaded the strings.
    const { privilegesReached } = await import('./vipPrivileges');
    expect(privilegesReached(level).map(({ name }) => name)).toEqual(names);
  });

  // Without a level from the service, or with 0, the built-in 8 applies; a 7 from the service
  // replaces it.
  it.each([
    [undefined, 8],
    [{ hide_v_level: 0 }, 8],
    [{ hide_v_level: 7 }, 7],
  ])('hiding badges takes, where the service says %j, level %i', async (vLevelPrivilege, level) => {
    const { requiredLevel, vipPrivileges } = await import('./vipPrivileges');
    const hiding = vipPrivileges.find(({ key }) => key === 'hide_badge');
    const member = Object.assign(new User(), { vLevelPrivilege });
    expect(hiding && requiredLevel(hiding, member)).toBe(level);
  });

  // Each kind has its own cap: 7 falls to 6 without a contract but stays 7 with one, where 9 falls
  // to 8.
  it.each([
    [7, false, 'icon_vip_lvStreamer6'],
    [7, true, 'icon_vip_lvStreamer_Contracted7'],
    [9, true, 'icon_vip_lvStreamer_Contracted8'],
  ])('streamer level %i, contracted %s: %s', (streamerLevel, isContracted, picture) => {
    render(<LevelBadgeImage streamerLevel={streamerLevel} isContracted={isContracted} />);
    expect(pictures()).toEqual([picture]);
  });
});

// Covers both ends: -3 is raised to the first band, while 250 gives index 25, past the end of the
// list, and falls back to the highest.
it.each([
  [-3, 'bg_user_level_lv1'],
  [9, 'bg_user_level_lv1'],
  [10, 'bg_user_level_lv10'],
  [99, 'bg_user_level_lv90'],
  [250, 'bg_user_level_lv90'],
])('G-level %i lies in the band of %s', (level, background) => {
  expect(getGLevelStyle(level).background).toBe(background);
});

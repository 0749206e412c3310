/*
 * Pins down which kind classify finds for a link's content, above all when the keys would suit
 * several kinds. The forum test reads the shared session, so each test sets its own member before
 * it classifies.
 */
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { classify, type LinkKeys, PNType } from './classify';

const forum = { forum_detail: '9' };

// The first rows carry keys of several kinds and show which test comes first. Most rows that
// expect undefined have a name but lack the key that their kind needs.
it.each<[LinkKeys, keyof typeof PNType | undefined]>([
  [{ streamerId: '5', ...forum, tab: 'star', rid: '1' }, 'ShareStreamer'],
  [{ ...forum, tab: 'star' }, 'ForumDetail'],
  [{ tab: 'star', rid: '1' }, 'Tab'],
  [{ rid: '1', t: 'message' }, 'Call'],
  [{ t: 'audio_message', pnType: 'live' }, 'Message'],
  [{ t: 'call', pnType: 'live' }, 'Live'],
  [{ pnType: 'share_profile', success: 'true', mate: {} }, 'ShareProfile'],
  [{ pnType: 'radio_live', success: 'true', mate: {} }, 'MatchVOIP'],
  [{ success: 'true' }, undefined],
  [{ pnType: 'angel_online', userId: '5' }, 'PreimumChatOnline'],
  [{ pnType: 'angel_online' }, undefined],
  [{ pnType: 'live_share_campaign' }, undefined],
  [{ pnType: 'group_donate' }, undefined],
  [{ pnType: 'share_streamer' }, undefined],
  [{}, undefined],
])('%j is about %s', (keys, kind) => {
  // With the forum off, the second row would fall through to Tab.
  session.user = Object.assign(new User(), { forumConfig: { enabled: true } });
  expect(classify(keys)).toBe(kind && PNType[kind]);
});

it('leads to the tab of a post where the member has no forum', () => {
  // This member has no forum settings, so forum_detail counts for nothing: a tab decides if there
  // is one, and otherwise no kind is found.
  session.user = new User();
  expect(classify({ ...forum, tab: 'star' })).toBe(PNType.Tab);
  expect(classify(forum)).toBeUndefined();
});

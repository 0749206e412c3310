/*
 * Pins down which server keys and values `ModelMapper` keeps, how it builds nested records and
 * lists, and what it leaves out. The cases run on the real `User`, `Mate` and `RoomCall` classes,
 * so a change to their mappings can break them too.
 */
import { Mate } from './Mate';
import { ModelMapper } from './ModelMapper';
import { RoomCall } from './RoomCall';
import { User } from './User';

describe('ModelMapper', () => {
  it('fills records from the server keys, keeps falsy values and drops the rest', () => {
    const json = { id: 7, gender: false, coin: 0, vip_badge_level: 3, name: null, unknown: 1 };
    const user = ModelMapper(json, User);
    expect(user).toBeInstanceOf(User);
    expect({ ...user }).toEqual({ id: 7, gender: false, coin: 0, vipBadgeLevel: 3 });
    // `toEqual` passes over undefined properties, so the keys are looked at separately: a null
    // value must not even leave a key behind.
    expect(Object.keys(user ?? {})).not.toContain('name');
  });

  it('keeps lists in order and answers null for nothing', () => {
    const users = ModelMapper([{ id: 1 }, { id: 2 }, { id: 3 }], User);
    expect(users.map(({ id }) => id)).toEqual([1, 2, 3]);
    expect(ModelMapper([], User)).toEqual([]);
    expect(ModelMapper(undefined, User)).toBeNull();
  });

  it('turns nested values into records at every depth and leaves plain ones as they are', () => {
    const call = ModelMapper(
      {
        other: {
          donator: { name: 'Ada', donator: { name: 'Ben' } },
          webrtc_servers: [{ url: 'u' }],
        },
        call: { room_type: 'video_call', user: { id: 2 } },
        agora: { project_id: 'p' },
      },
      RoomCall,
    );
    // Ben sits two donators deep, without age or gender: the age is left out, and an absent gender
    // shows the female sign.
    expect(call?.other?.donator?.donator?.display2()).toBe('Ben, ♀\uFE0E');
    expect(call?.other?.webrtcServersJSON()).toEqual([{ url: 'u' }]);
    expect(call?.other).not.toHaveProperty('head');
    expect(call?.call?.roomType).toBe('video_call');
    expect(call?.call?.user).toBeInstanceOf(User);
    expect(call?.agora?.projectId).toBe('p');

    const members = [{ id: 1, profile_picture: {} }];
    // `toBe` asks for the very same array: `users` names no record class, so the rows keep server
    // keys such as `profile_picture`.
    expect(ModelMapper({ users: members }, Mate)?.users).toBe(members);
  });

  it('leaves out values that make no sense, and keeps the rest of the record and of the list', () => {
    const damaged = {
      id: '7',
      name: 5,
      intro: {},
      coin: 'many',
      distance: '',
      g_level: [3],
      tabs: 'match',
      donator: [{ id: 1 }],
      webrtc_servers: { url: 'u' },
    };
    // Null and "Ada" are no objects and drop out before any filling, so the damaged member comes
    // first. Its "7" and 5 can be converted; a list in place of one donator, or one server in
    // place of a list, leaves the property unset.
    const [user, ...others] = ModelMapper([null, 'Ada', damaged], User);
    expect({ ...user }).toEqual({ id: 7, name: '5' });
    expect(others).toEqual([]);
  });

  it('never fills what only the app sets', () => {
    const user = ModelMapper({ tumoId: 'a', tumo_id: 'b', '': 'c' }, User);
    expect(user?.tumoId).toBeUndefined();
    expect(User.mapping).toHaveProperty('tumoId');
  });

  it('keeps of a mapped record only what has the same name on the server', () => {
    const user = ModelMapper({ name: 'Ada', membership: {}, vip_badge_level: 3, g_level: 4 }, User);
    // The spread carries `vipBadgeLevel` and `gLevel`, which are not server keys, so both are
    // lost; the level 5 comes from the added `g_level`.
    const again = ModelMapper({ ...user, g_level: 5 }, User);
    expect({ ...again }).toEqual({ name: 'Ada', membership: {}, gLevel: 5 });
  });
});

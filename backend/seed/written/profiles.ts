import type { Member } from '../../world/Member';
import type { World } from '../../world/World';

interface Details {
  /** Emojis, each a picture after the first one. */
  pictures?: string[];
  /** How often the member hums their tune in their introduction. */
  voice?: number;
  fields?: Partial<Member>;
}

/** Friends of everybody who signs in: their pictures are locked from the third on. */
const locked = { is_pic_locked: true, pic_lock_start_at: 2, profile_unlock_price: 30 };
const school = (school_name: string, school_domain: string) => ({
  school_info: [{ school_name, school_domain }],
  is_school_account: true,
  email_verified: true,
});

const details: Record<string, Details> = {
  Mia: {
    pictures: ['guitar', 'hot-beverage', 'automobile', 'sunrise-over-mountains'],
    voice: 2,
    fields: { ...locked, is_friendly: true, is_reality_identify: true },
  },
  Theo: {
    pictures: ['world-map', 'artist-palette', 'footprints', 'umbrella-with-rain-drops'],
    voice: 1,
    fields: locked,
  },
  小雨: { pictures: ['umbrella', 'teacup-without-handle'], voice: 2, fields: { ...locked } },
  Noah: { pictures: ['basketball', 'night-with-stars'], voice: 3 },
  Grace: {
    pictures: ['potted-plant', 'person-in-lotus-position', 'books'],
    voice: 2,
    fields: { is_friendly: true, is_reality_identify: true, authentication_status: 'passed' },
  },
  Olivia: { pictures: ['books', 'teapot'], voice: 2 },
  Emma: {
    pictures: ['musical-keyboard', 'cactus'],
    voice: 2,
    fields: school('Harbour College', 'harbour.example'),
  },
  Lucas: { pictures: ['soccer-ball'], voice: 1 },
  Camille: { pictures: ['cheese-wedge', 'bicycle'], voice: 1 },
};

/** Pictures and voices for some, and two who talk to each other all day. */
export function fillProfiles(world: World, find: (name: string) => Member): void {
  for (const [name, { pictures = [], voice, fields }] of Object.entries(details)) {
    const member = find(name);
    Object.assign(member, fields, {
      profile_pictures: pictures.map((emoji) =>
        world.files.picture(`/pictures/scene/${emoji}.webp`),
      ),
      voice: voice && world.files.hum(member, voice),
    });
  }
  const [one, other] = [find('Camille'), find('Jonas')];
  world.calls.answer(world.calls.place(world.rooms.befriend(one, other), one, other), other);
}

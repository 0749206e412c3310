import { getStreamerCampaignBadge } from '@/core/decorations/owned';
import { getConfigKeyWithFavorLanguages } from '@/core/session/languages';
import { type Id, session } from '@/core/session/state';
import type { User } from '@/models/User';
import { liveDatabase } from '../database/databases';
import { openRoom, roomNode } from './OpenRoom';
import type { RoomBackground } from './RoomNode';

/** Reads shared data once, for live rooms and their lists; undefined without an entry. */
const read = async <T>(node: string, ...path: Id[]) =>
  ((await liveDatabase.child(node, ...path).read()) ?? undefined) as T | undefined;

interface MusicTrack {
  name: string;
  music_url: string;
  img_url?: string;
  volume?: number;
}
export const getRadioMusicList = async () =>
  openRoom() && Object.values((await read<MusicTrack[]>('radio_music')) ?? []);

export const getRadioBackgroundImage = (hostId: Id) =>
  read<RoomBackground & { backgroundPictureId?: Id }>('radio_background', hostId);

/** Whether the host has muted themselves in the open room. */
export const isStreamerMuted = async () =>
  Boolean(await openRoom()?.node.child('streamer_mute').read());

/** `event` names the campaign whose count is read. */
export const getGiftCount = async (event: string) =>
  ((await openRoom()?.node.child('gift_info', `catnip_${event}`).read()) ?? undefined) as
    | number
    | undefined;

const videoAnnouncements = new Map<string, string | undefined>();

/** Returns a known value at once, and refreshes it for the next call. */
export async function getVideoStreamingAnnouncement(): Promise<string | undefined> {
  const region = getConfigKeyWithFavorLanguages();
  if (!region) return undefined;
  const known = videoAnnouncements.get(region);
  const reading = read<string>('radio_config', 'video_streaming_announcement', region).then(
    (text) => {
      videoAnnouncements.set(region, text);
      return text;
    },
  );
  return known ?? reading;
}

interface ServiceEntry {
  filter_languages?: number;
  version?: number;
  state?: string;
  [field: string]: unknown;
}

/** The entries for a language that this app can show. */
const entriesFor = async (node: string, language: number) =>
  Object.values((await read<ServiceEntry[]>(node)) ?? []).filter(
    ({ filter_languages, version = 0 }) =>
      filter_languages === language && version <= session.monsterVersion,
  );

const monsterPictures = [
  'countdown_frame_image',
  'death_image',
  'full_hp_image',
  'hurt_image',
  'low_hp_image',
  'times_up_image',
  'treasure_image',
  'falling_coin_image',
];

/** The addresses of the monster's pictures. */
export async function getRadioMonsterImageList(language: number) {
  const [monster] = await entriesFor('radio_monster', language);
  return monsterPictures.map((picture) => monster?.[picture]).filter(Boolean) as string[];
}

export const getRadioMonsterAttack = async (language: number) =>
  (await entriesFor('radio_monster_attack', language)).filter(({ state }) => state === 'release');

type ListedRoom = Pick<User, 'id' | 'peepRoomHistoryId' | 'roomTopic'> & {
  streamerCampaignBadge?: string[];
};

/** Adds the hosts' badges and missing topics to a list of rooms. */
export async function fetchRadioRoomInfo<R extends ListedRoom>(
  rooms: R[] = [],
  complete: (rooms: R[]) => void = () => {},
): Promise<void> {
  if (rooms.length === 0) return;
  const done: R[] = [];
  for (const room of rooms) {
    room.streamerCampaignBadge = room.id === undefined ? [] : getStreamerCampaignBadge(room.id);
    if (room.roomTopic) done.push(room);
  }
  const others = rooms.filter((room) => !room.roomTopic);
  await Promise.all(
    others.map(async (room) => {
      const topic = roomNode(room.peepRoomHistoryId ?? '').child('topic');
      // An unreadable topic must not stop the others.
      room.roomTopic = String((await topic.read().catch(() => '')) ?? '');
      done.push(room);
    }),
  );
  complete(done);
}

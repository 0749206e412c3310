import { os } from '@/platform/os';
import { sameId } from '../sameId';
import { getFavorLanguages } from '../session/languages';
import { type Id, session } from '../session/state';
import { forLanguage } from './entries';

export interface LiveRoomConfig {
  /** By member id, the name of who recommends that streamer. */
  radio_angel_recommend_by?: Record<string, string>;
  live_official_ids?: Id[];
  radio_live_config_v2?: { force_enter_room?: boolean; force_enter_room_pool?: number };
  radio_enter_coin_block?: boolean;
  enable_swipe_room?: { ios?: boolean; android?: boolean };
  send_firebase_rtm?: boolean;
  stream_setting_hint?: { enabled?: boolean; text?: string };
  hourly_ranking_config?: { regions?: number[]; hours?: number[] };
  radio_message_version?: { listen?: string; send?: 'all' | 'v1' | 'v2' };
  rtm_action_config?: {
    show_alert?: boolean;
    send_firebase?: boolean;
    refresh_before_join?: boolean;
  };
  play_music_config?: { enabled?: boolean; autoEnabled?: boolean };
  hmdf_v2?: { enabled?: boolean; time?: number };
  pk_room_user_id?: Id;
  radio_campaign_room_rank_user?: Record<
    string,
    { host?: string; audience?: string; audience1?: string }
  >;
  streamer_birthday_badge?: string;
  /** An event in which hosts reach levels, while it lasts. */
  show_rank_level?: RankLevelEvent;
}

export interface RankLevelEvent {
  title: string;
  iconUrl?: string;
  iconBackgroundColor?: string;
  /** Whose catnip counts. */
  currentEventName: string;
  /** The catnip that each level takes, the lowest first. Names and pictures are in the same order. */
  thresholds: number[];
  levelName: string[];
  images: string[];
  /** With "${catnip}", "${nextLevelName}" and "${diff}" in them. */
  desc1?: string;
  desc2?: string;
}

const includes = (ids: Id[] | undefined, id: Id | undefined) =>
  Boolean(ids?.some((one) => sameId(one, id)));

export const getRadioAngelRecommendBy = () => session.config?.radio_angel_recommend_by ?? {};

export const isLiveOfficial = (id: Id) => includes(session.config?.live_official_ids, id);

/** New male members are taken into a live room when they look at the list. */
export function shouldForceEnterLiveRoom(): boolean {
  const { user, config } = session;
  return Boolean(
    config?.radio_live_config_v2?.force_enter_room &&
      user?.gender &&
      (user.vipBadgeLevel ?? 0) < 1 &&
      !user.isAdmin &&
      !user.isAngel,
  );
}

/** Among how many of the first rooms one is drawn for them. */
export const getForceEnterLiveRoomPool = () =>
  (shouldForceEnterLiveRoom() && session.config?.radio_live_config_v2?.force_enter_room_pool) || 0;

export const shouldBlockPoorUserEnterRadio = () => Boolean(session.config?.radio_enter_coin_block);

export const enableSwipeRoom = () => Boolean(session.config?.enable_swipe_room?.[os]);

export const shouldSendFirebaseRTMEveryMessage = () => Boolean(session.config?.send_firebase_rtm);

export function getStreamSettingHint(): string | false {
  const { enabled, text } = session.config?.stream_setting_hint ?? {};
  return (enabled && text) || false;
}

export function showHourlyRanking(): boolean {
  const { regions, hours } = session.config?.hourly_ranking_config ?? {};
  const language = getFavorLanguages();
  return Boolean(language && regions?.includes(language) && hours?.includes(new Date().getHours()));
}

const chineseGreetings = ['初次見面😊', '喜歡你的聲音❤️', '豪想認識你🥺'];

/** Quick replies for the listeners of a live room, in the room's language. They are sent as they stand. */
export const getIceBreakers = (regionId?: number): string[] =>
  forLanguage(regionId, {
    zh: chineseGreetings,
    hk: chineseGreetings,
    ja: ['初めまして', '声が好きです', '仲良くなりたい'],
    ko: ['반가워요😊', '목소리 굿이네요👍', '친하게 지내요🤣'],
    ar: ['تشرفت بمقابلتك', 'يعجبني صوتك', 'أريد أن تعرف عليك'],
    th: ['ฮัลโหลลลล👋🏻', 'เสียงน่ารักจัง 😊', 'ยินดีที่ได้รู้จัก 🥰'],
    other: ['Nice to meet you!', 'You have a nice voice.', 'Tell me about you <3'],
  }) ?? [];

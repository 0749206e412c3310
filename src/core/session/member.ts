import type { StreamerLevelInfo } from '@/models/StreamerLevelInfo';
import type { User } from '@/models/User';
import { takeChanges } from '@/models/user/takeChanges';
import { RewardParser } from '../decorations/RewardParser';
import { EventBus } from '../EventBus';
import { sameId } from '../sameId';
import { type Id, session } from './state';

declare module '../EventBus' {
  interface Events {
    /** These fields of the signed-in member's record have changed. */
    AppCenterUserChanged: readonly string[];
  }
}

/** Changes the signed-in member's record, and re-renders what shows it. Does nothing while nobody is signed in. */
export function changeUser(fields: Partial<User>) {
  if (session.user) takeChanges(session.user, fields);
}

/** Whether this is the signed-in member. */
export const equalMe = (member?: { id?: Id }) => sameId(member?.id, session.user?.id);

export const updateUserCoin = (coin: number) => changeUser({ coin });
export const updateUserPearl = (pearl: number) => changeUser({ pearl });
export const updateVLevel = (vipBadgeLevel: number) => changeUser({ vipBadgeLevel });
export const updateStreamerLevel = (streamerLevelInfo: StreamerLevelInfo) =>
  changeUser({ streamerLevelInfo });
export const updateMateSpeedBoostExpired = (mateSpeedBoostExpiredAt: string) =>
  changeUser({ mateSpeedBoostExpiredAt });

export function updateCoinAndLikes(coin: number, likesCount = 0) {
  changeUser({ coin, likesCount });
}

export const updateSpotlightConfigInfo = (spotlightConfigInfo: User['spotlightConfigInfo']) =>
  changeUser({ spotlightConfigInfo });

/** Ignored for members who may not have a clan: they have no clan record. */
export function updateUserClanInfo(groupConfig: User['groupConfig']) {
  if (session.user?.groupConfig) changeUser({ groupConfig });
}

export const updateContinueStreamBadge = (
  continuousStreamBadgeInfo: User['continuousStreamBadgeInfo'],
) => changeUser({ continuousStreamBadgeInfo });

/** The server's answer to a changed match filter. */
export interface FilterReply {
  favor_languages: number[];
  orientation: number;
  favor_age_max: number;
  favor_age_min: number;
  favor_distance: number;
}

export function updateUserFilter(reply: FilterReply) {
  if (!session.user) return;
  const filter: Partial<User> = {
    favorLanguages: reply.favor_languages,
    orientation: reply.orientation,
    favorAgeMax: reply.favor_age_max,
    favorAgeMin: reply.favor_age_min,
    favorDistance: reply.favor_distance,
  };
  Object.assign(session.user, filter);
  // Another first language can mean another region, with badges of its own.
  session.config = RewardParser.rewardParser();
  EventBus.emit('AppCenterUserChanged', Object.keys(filter));
}

/** Takes over an edited profile. */
export function updateUserInfo(edited: User) {
  changeUser({
    name: edited.name,
    age: edited.age,
    birthday: edited.birthday,
    picture: edited.picture,
    profilePicture: edited.profilePicture,
    profilePictures: edited.profilePictures,
    voice: edited.voice,
    interests: edited.interests,
    languages: edited.languages,
    isFree: edited.isFree,
    targetLabel: edited.targetLabel,
    voiceType: edited.voiceType,
    intro: edited.intro || (edited.interests?.[0]?.title ?? ''),
  });
}

export function updateAuthenticationPictureConfigStatus(reply: { review_status?: string }) {
  changeUser({
    authenticationPictureConfig: {
      ...session.user?.authenticationPictureConfig,
      authentication_status: reply.review_status,
    },
  });
}

export const isPictureVerificationFinished = () =>
  ['pending', 'passed'].includes(
    session.user?.authenticationPictureConfig?.authentication_status ?? '',
  );

export const isCurrentVeriosnAwesome = () => Boolean(session.user?.currentVersionIsAwesome);

/** Paid chat is offered to men who are not hosts themselves. */
export const shouldShowAngelTab = () => {
  const { user } = session;
  return Boolean(user?.premiumChatConfig?.enabled && user.gender && !user.isAngel);
};

export const shouldShowNewRegisterFlowConfig = () =>
  session.user?.newRegisterFlowConfig?.group === 'A';

export const getAngelCustomPrices = () => session.user?.angelPriceRange ?? [];
export const getAngelCustomVideoPrices = () => session.user?.angelVideoPriceRange ?? [];

import type { Picture } from '../Picture';
import { flag, list, number, raw, records, text } from '../serverRecord';
import type { Switch } from './Switch';

/** Who the member is: account, profile, verification, and where they are to others. */
export const personFields = {
  id: number('id'),
  name: text('name'),
  /** True for a man. */
  gender: flag('gender'),
  age: number('age'),
  /** Year, month and day joined by "-". */
  birthday: text('birthday'),
  createdAt: text('created_at'),
  official: flag('official'),
  isAdmin: flag('is_admin'),

  email: text('email'),
  googleEmail: text('google_email'),
  appleEmail: text('apple_email'),
  /** The session token: sent with every request. */
  token: text('token'),
  phoneLoginToken: text('phone_login_token'),
  passwordResetToken: text('password_reset_token'),
  /** The deployment that this account gets its script bundles from. */
  codePushKey: text('code_push_key'),
  /** Group "A" gets the newer way of signing up. */
  newRegisterFlowConfig: raw<{ group?: string }>('new_register_flow_config'),
  skipAvatar: flag('skip_avatar'),
  enableSignupUploadAvatar: flag('enable_signup_upload_avatar'),

  interests: records('Interest', 'interests'),
  intro: text('intro'),
  languages: list<number>('languages'),
  /** An id of the dating goals. */
  targetLabel: text('target_label'),
  /** An id of the voice types. */
  voiceType: text('voice_type'),
  voice: raw<Voice>('voice'),
  /** The picture of the member's own upload, as matches and comments show it. */
  picture: raw<Picture>('picture'),
  clearPicture: raw<Picture>('clear_picture'),
  profilePicture: raw<Picture>('profile_picture'),
  /** Those after the main one. */
  profilePictures: list<Picture>('profile_pictures'),
  isPicLocked: flag('is_pic_locked'),
  /** The place of the first locked picture. */
  picLockStartAt: number('pic_lock_start_at'),
  /** Cans that unlock this member's pictures. */
  profileUnlockPrice: number('profile_unlock_price'),
  profileLockConfig: raw<{
    new_friend_pic_lock?: boolean;
    star_forum_pic_lock?: boolean;
    new_friend_premium_lock?: boolean;
  }>('profile_lock_config'),
  friendProfileLockConfig: raw<Switch>('friend_profile_lock_config'),
  schoolInfo: list<{ school_name?: string; school_domain?: string; nickname?: string }>(
    'school_info',
  ),
  /** Seconds since 1970. The next change is allowed four days later. */
  genderMotified: number('gender_motified'),
  nicknameChangedCount: number('nickname_changed_count'),
  enableNewChangeNickname: flag('enable_new_change_nickname'),
  enableForceUploadProfile: flag('enable_force_upload_profile'),
  enableUploadProfilePhoto: flag('enable_upload_profile_photo'),
  /** The most profile photos; 6 when absent. */
  uploadProfilePhotoRestriction: number('upload_profile_photo_restriction'),
  enableImageModOnUpload: flag('enable_image_mod_on_upload'),

  phoneVerified: flag('phone_verified'),
  phoneBinding: flag('phone_binding'),
  smsPhoneVerified: flag('sms_phone_verified'),
  forumPhoneVerified: flag('forum_phone_verified'),
  livePhoneVerified: flag('live_phone_verified'),
  emailVerified: flag('email_verified'),
  isSchoolAccount: flag('is_school_account'),
  /** Spelled by the server; the e-mail check reads this one. */
  isSchoolAcount: flag('is_school_acount'),
  isRealityIdentify: flag('is_reality_identify'),
  /** "passed" earns the verified badge. */
  authenticationStatus: text('authentication_status'),
  authenticationPictureConfig: raw<Switch & { authentication_status?: string }>(
    'authentication_picture_config',
  ),
  smsVerificationConfig: raw<
    Switch & { premium_enabled?: boolean; membership_verification?: boolean; group?: string }
  >('sms_verification_config'),
  phoneVerifyConfig: raw<Switch & { url?: string }>('phone_verify_config'),
  enableForumSmsVerification: flag('enable_forum_sms_verification'),
  registerFlowAddSchoolVerification: flag('register_flow_add_school_verification'),
  requireConfirmTos: flag('require_confirm_tos'),
  safeMode: flag('safe_mode'),
  enableGuestMode: flag('enable_guest_mode'),
  banned_config: raw<{ is_hard_ban?: boolean; is_soft_ban?: boolean }>('banned_config'),

  /** Kilometres from the viewer, with a fraction. */
  distance: number('distance'),
  lat: number('lat'),
  lon: number('lon'),
  online: flag('online'),
  busy: flag('busy'),
  lastActive: text('last_active'),
  /** The line under a member who is offline. */
  onlineStatus: text('online_status'),
  isFree: flag('is_free'),
  canCall: flag('can_call'),
  callable: flag('callable'),
  isFriendly: flag('is_friendly'),
  /** The viewer liked this member. */
  liked: flag('liked'),
  likedByOther: flag('liked_by_other'),
  followed: flag('followed'),
  /** Hosts see a mark with this member's cans. */
  isTargetUser: flag('is_target_user'),
};

export interface Voice {
  id?: number;
  asset?: { url?: string };
  /** Seconds. */
  duration?: number;
  created_at?: string;
}

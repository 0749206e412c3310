/*
 * Lists the account calls as data: an entry pairs a path with the parameters it takes and the way
 * its reply is read, and nothing is sent until `send` gets the entry. Writes have no time limit
 * unless their entry sets one, so `login` gives up after 15 seconds and `fetchCoin` after 10. The
 * upload entries go through `sendFile` instead, where `explained: true` on the voice intro lets
 * the service's own words become the error message.
 */
import type { Picture } from '@/models/Picture';
import {
  all,
  deviceOnly,
  get,
  type Id,
  type Json,
  keys,
  none,
  one,
  orMaintenance,
  type Progress,
  params,
  picture,
  post,
  raw,
  upload,
} from '../route';

/** Registration, sign-in and the first profile. */
export const signUp = {
  // The launch picture stays until this answers.
  login: post('/api/users/login', params<Credentials>(), orMaintenance(one('User', 'user')), {
    limit: 15,
  }),
  register: post(
    '/api/users/register',
    params<{
      email: string;
      password: string;
      avatar_experiment?: boolean;
      /**
       * Optional, so that an account can be registered before the phone has any push token:
       * `JSON.stringify` leaves unset fields out of the body.
       */
      token_device?: string;
      push_token?: string;
      one_signal_player_id?: string;
      one_signal_push_token?: string;
    }>(),
    orMaintenance(one('User', 'user')),
  ),
  setPasswordFromSms: post(
    '/api/users/set_password_from_sms',
    params<{ password: string; token: string; verify_token: string }>(),
    raw(),
    { carry: deviceOnly },
  ),
  resetPassword: post('/mobileapi/password', params<{ email: string }>(), raw()),
  registerInfo: post('/mobileapi/user/info/register', params<FirstProfile>(), raw()),
  person: post('/mobileapi/user/info/person', params<FirstProfile>(), raw()),
  fetchUserInfo: get('/mobileapi/user/info', none, one('User')),
  apply: post('/mobileapi/user/apply', params<Json>(), raw()),
  notify: post(
    '/mobileapi/user/notify',
    keys((notify: boolean) => ({ notify })),
    raw(),
  ),
  // Whoever wants to pay waits for it.
  fetchCoin: post('/mobileapi/user/coin', none, raw<number>('coin'), { limit: 10 }),
  verifyNewUserSchoolMail: post(
    '/api/email/confirm',
    params<{ id_token: string; enable_back_to_school_campaign?: boolean }>(),
    raw<{ success?: boolean; mate_speed_boost_expired_at?: string }>(),
  ),

  picturesForRegister: upload(
    '/api/normal_pictures/register',
    picture,
    raw<{ blur?: BlurredPicture; normal?: Picture }>(),
  ),
  normalPicturesCreate: upload('/api/normal_pictures', picture, raw<Picture>()),
  uploadVoiceIntro: upload(
    '/api/voices',
    (recording: string, onProgress?: Progress) => ({ recording, explained: true, onProgress }),
    raw<{ id: number; asset?: { url?: string }; duration?: number }>(),
    { carry: all },
  ),
};

/** A session token, a sign-in provider's token, or an e-mail address with its password. */
export interface Credentials extends Json {
  email?: string;
  password?: string;
}

/**
 * Shared by `registerInfo` and `person`. An unset field is left out of the JSON body, but false is
 * written, so `voice_type: false` and `gender: false` reach the service as values.
 */
export interface FirstProfile {
  name?: string;
  birthday?: string;
  gender?: boolean;
  languages?: readonly Id[];
  /** False when the member has named none. */
  voice_type?: string | false;
  picture_id?: Id;
  profile_picture_id?: Id;
}

/**
 * A picture that may carry two further pictures within it. Either can be absent, so check before
 * drawing one.
 */
interface BlurredPicture extends Picture {
  blur1?: Picture;
  blur2?: Picture;
}

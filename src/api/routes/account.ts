/*
 * Describes the requests about the member's own account as a table: an entry pairs a method and
 * path with the arguments it takes and a reader for the reply. Type arguments on `params` and
 * `raw` are erased at run time, so they check the calling code and not what the server sends.
 * Where a shape needs work at run time, a function does it: `submitMyRating` turns two positional
 * arguments into named keys, and `fetchMyAppRatings` turns a missing `data` into an empty list.
 * `verifySchoolEmail` and `toggleSchoolInfo` post to one path and differ in their fields.
 */
import { success } from '../replies';
import {
  aside,
  get,
  type Id,
  type Json,
  keys,
  none,
  one,
  orElse,
  params,
  picture,
  post,
  put,
  raw,
  shaped,
  upload,
} from '../route';

/** The signed-in member's own record, settings and proofs of identity. */
export const account = {
  meShow: get('/api/me', none, one('User')),
  /** Takes the changed fields under their server keys. */
  meUpdate: put('/api/me', params<Json>(), one('User')),
  meFilterUpdate: put('/api/me/filter', params<MatchFilter>(), raw<MatchFilter>()),
  updateLocation: put(
    '/api/me/location',
    params<{ lat?: number; lon?: number; permission_granted?: boolean }>(),
    raw(),
    aside,
  ),
  changeNickname: post(
    '/api/me/change_nickname',
    params<{ name: string }>(),
    raw<{ coin: number; changed_count: number }>(),
    { once: true },
  ),
  getUserTargetLabel: get(
    '/api/me/target_label',
    params<{ user_id: Id }>(),
    raw<{ target_label?: string; voice_type?: string }>(),
  ),
  confirmTos: post('/api/me/confirm_tos', none, raw()),
  deleteAccount: post(
    '/api/me/delete_account',
    params<{ reason_code?: string; reason?: string }>(),
    success,
  ),

  checkEmailVerify: get('/api/me/check_email_verify', none, raw<{ verified: boolean }>()),
  checkSchoolEmailVerify: get(
    '/api/me/check_school_email_verify',
    none,
    raw<{ verified: boolean }>(),
  ),
  verifySchoolEmail: post(
    '/api/me/verify_school_email',
    params<{ school_name: string; school_email: string }>(),
    raw(),
  ),
  toggleSchoolInfo: post(
    '/api/me/verify_school_email',
    params<{ school_domain: string; school_email: string; token?: string }>(),
    raw(),
  ),
  verifyFirebasePhone: post(
    '/api/me/phone_numbers/verify_firebase_phone_auth',
    params<{ id_token: string }>(),
    success,
  ),
  phoneBinding: post(
    '/api/me/phone_numbers/bind_phone_number',
    params<{ firebase_id_token: string }>(),
    success,
  ),
  fetchFacebookAuth: post(
    '/api/me/phone_numbers/verify_facebook_auth',
    params<{ access_token: string }>(),
    raw<{ success?: boolean; error?: { message?: string } }>(),
  ),
  generateOtp: post('/api/me/phone_numbers/generate_otp', params<{ phone: string }>(), success),
  otpBindingNumbers: post(
    '/api/me/phone_numbers/otp_binding_numbers',
    params<{ phone: string; otp_code: string }>(),
    success,
  ),
  uploadAuthenticationPicture: upload(
    '/api/me/upload_authentication_picture',
    picture,
    raw<{ review_status?: string }>(),
  ),

  mePushTokensCreate: post(
    '/api/me/push_tokens',
    params<{ ios_voip: { token: string } }>(),
    raw(),
    aside,
  ),
  mePushTokensCreateV2: post(
    '/api/v2/me/push_tokens',
    params<{ push_token: string }>(),
    raw(),
    aside,
  ),
  registerAppsflyer: post(
    '/api/me/register_appsflyer',
    params<{ appsflyer_id: string; ad_id: string }>(),
    raw(),
    aside,
  ),

  /** Seconds spent in the partner live product. */
  trackKivo: post('/api/me/track_tumo', params<{ duration: number }>(), raw()),
  registerKivo: post(
    '/api/me/enable_tumo',
    params<{ open_id: string }>(),
    raw<{ tumo_access_token?: string }>(),
  ),
  olJwtToken: get('/api/me/ol_jwt_token', none, raw<{ success?: boolean; jwt_token?: string }>()),

  submitSurvey: post('/api/me/in_app_survey', params<Json>(), raw()),
  submitNPSSurvey: post('/api/me/nps_survey', params<Json>(), raw()),
  /** Each entry maps the place where the member was asked to the rating given there. */
  fetchMyAppRatings: get(
    '/api/me/rating_lists',
    none,
    shaped((reply: { data?: Record<string, number>[] }) => reply.data ?? []),
  ),
  submitMyRating: post(
    '/api/me/rating',
    keys((rating: number, position: string) => ({ position, rating })),
    orElse(raw(), undefined),
  ),
};

/** Whom the member wants to meet. */
interface MatchFilter {
  /**
   * Optional like the rest, because `meFilterUpdate` uses this one type for what is sent and for
   * what comes back: a caller may pass a part of the filter, and a reader has to expect missing
   * fields.
   */
  orientation?: number;
  /**
   * Nothing ties this to `favor_age_max`: 30 here with 20 there still compiles, so whoever fills
   * in the filter keeps the two in order.
   */
  favor_age_min?: number;
  favor_age_max?: number;
  /**
   * A bare number whose unit the type does not fix, so a screen that converts units has to do so
   * before it calls `meFilterUpdate`.
   */
  favor_distance?: number;
  /**
   * An empty list and a missing key are two different values here, so keep them apart when copying
   * a filter.
   */
  favor_languages?: number[];
}

import type { signUp as family } from '@/api/routes/signUp';
import { DAY } from '@/core/time/units';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { ownRecord } from '../records/member';
import type { Member } from '../world/Member';
import { deadLink, signInAgain } from '../world/refusals';
import { fillProfile } from './fillProfile';

/** How long students talk without limits. */
const SCHOOL_PASS_MS = 7 * DAY;
/** Of those whose app has not found out where it is. */
const HOME = 'US';

/** The sign-in providers, and the field in which each one's token arrives. */
const tokenKeys = [
  ['google', 'id_token'],
  ['apple', 'apple_auth_code'],
  ['line', 'line_access_token'],
  ['kakao', 'kakao_access_token'],
  ['phone', 'firebase_id_token'],
] as const;

function enter({ world, text, input, guesser, country = HOME }: ApiRequest): Member {
  const { accounts, members } = world;
  if (text('email')) return accounts.signIn(text('email'), text('password'), guesser);
  const newcomer = { country };
  for (const [provider, key] of tokenKeys) {
    if (text(key)) return accounts.enter(provider, text(key), newcomer);
  }
  const member = members.withToken(text('phone_login_token') || input.token);
  if (!member) throw signInAgain();
  return member;
}

/** The member's record for a device that signs in. One that has come with its session goes on in it. */
function signedIn({ world, text, input, language }: ApiRequest, member: Member) {
  const { members, passwordSigns } = world;
  // The record is written for this device, which has asked for nothing as this member yet.
  member.language = language;
  const isBack = members.withToken(input.token) === member;
  const token = isBack ? input.token : members.beginSession(member);
  // Phone members come back with their token instead of a new code, and may choose a password.
  const byPhone = text('firebase_id_token') && {
    phone_login_token: token,
    password_reset_token: passwordSigns.issue(member),
  };
  return { user: { ...ownRecord(world, member), token, firebase_token: token, ...byPhone } };
}

const firstProfile = (request: ApiRequest) => {
  const { world } = request;
  const newcomer = !request.me.name;
  const me = fillProfile(request);
  if (!newcomer || !me.name) return;
  me.joined_at = world.clock.now();
  world.events.emit('joined', { member: me });
};

export const signUp: HandlersFor<typeof family> = {
  login: (request) => {
    const member = enter(request);
    // With its token alone, a device only comes back.
    if (request.has('email')) member.signed_in_at = request.world.clock.now();
    request.world.see(member);
    return signedIn(request, member);
  },
  register: (request) => {
    const { world, text, guesser, country = HOME } = request;
    const newcomer = { country };
    const member = world.accounts.register(text('email'), text('password'), newcomer, guesser);
    return signedIn(request, member);
  },
  setPasswordFromSms: ({ world, text, input }) => {
    const member = world.members.withToken(input.token);
    if (!member || !world.passwordSigns.use(member, text('verify_token'))) throw deadLink();
    world.accounts.setPassword(member, text('password'), input.token);
  },
  // The same answer for every address: it tells nobody who has an account.
  resetPassword: ({ world, addressee }) => {
    const email = addressee('email');
    const member = world.accounts.withAddress(email);
    if (member) world.mail(email, `/password/${world.passwordSigns.issue(member)}`);
  },
  registerInfo: firstProfile,
  person: firstProfile,
  fetchUserInfo: ({ world, me }) => ({
    ...ownRecord(world, me),
    reward_list: world.rewards.left(me).map(({ type, coin }) => ({ type, coin })),
  }),
  apply: ({ world, me, text, input }) =>
    world.accounts.claim(me, text('email'), text('password'), input.token),
  notify: ({ me, flag }) => void Object.assign(me, { notify: flag('notify') }),
  fetchCoin: ({ me }) => ({ coin: me.coin }),
  verifyNewUserSchoolMail: ({ world, me, text, flag }) => {
    if (!world.schoolProofs.use(me, text('id_token'))) return { success: false };
    Object.assign(me, { email_verified: true, is_school_account: true });
    const isNew = flag('enable_back_to_school_campaign') && !me.mate_speed_boost_expired_at;
    if (!isNew || world.flags.enable_back_to_school_campaign !== '1') return { success: true };
    me.mate_speed_boost_expired_at = world.clock.text(world.clock.now() + SCHOOL_PASS_MS);
    return { success: true, mate_speed_boost_expired_at: me.mate_speed_boost_expired_at };
  },

  picturesForRegister: ({ world, me, file }) => {
    const picture = world.files.addPicture(me, file);
    const blurred = { thumb: picture.thumb };
    return {
      normal: picture,
      blur: { ...picture, clear: picture, blur1: blurred, blur2: blurred },
    };
  },
  normalPicturesCreate: ({ world, me, file }) => world.files.review(me, file),
  uploadVoiceIntro: ({ world, me, file }) => ({
    ...world.files.addVoice(me, file),
    created_at: world.clock.text(),
  }),
};

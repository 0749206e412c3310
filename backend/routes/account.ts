/*
 * Serves what members do with their own account: profile, filters, name, school, phone, picture,
 * ratings and deletion. Handlers write straight to `me` and answer with the record, a few of its
 * fields or a bare success. Proofs of school, phone and identity run through the world's services,
 * and their outcome is kept as flags on `me`, some of which later requests read back.
 */
import type { account as family } from '@/api/routes/account';
import { LONGEST_CHOICE, LONGEST_INTRO, LONGEST_NAME } from '@/models/lengths';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { ownRecord } from '../records/member';
import { schools } from '../seed/written/names';
import { isEmailAddress } from '../world/Accounts';
import { forgetMember } from '../world/forgetMember';
import { RENAMING_PRICE } from '../world/prices';
import { Refusal } from '../world/Refusal';
import { nameless, wrongCode } from '../world/refusals';
import { accepted } from './accepted';
import { fillProfile } from './fillProfile';
import { planOf } from './profiles';

const filterKeys = [
  'orientation',
  'favor_age_min',
  'favor_age_max',
  'favor_distance',
  'favor_languages',
] as const;

/** Schools of these kinds have addresses of every form. */
const ANY_ADDRESS = ['military', 'foreign'];

/** A school that was chosen by its label has it as a part of its members' addresses, behind the last "@". */
function verifySchool({ world, me, text, addressee }: ApiRequest): void {
  const [label, email] = [text('school_domain', LONGEST_INTRO), addressee('school_email')];
  const isFree = !label || ANY_ADDRESS.includes(label);
  const chosen = schools.find(({ school_domain }) => school_domain === label)?.school_name;
  // The name from the list wins over a typed one. A label alone is name enough only for the free
  // kinds; with neither name nor label the request is refused.
  const school_name = chosen ?? (text('school_name', LONGEST_INTRO) || (isFree && label));
  if (!school_name)
    throw new Refusal({
      en: 'Please choose your school.',
      zh: '請選擇學校。',
      ko: '학교를 선택해 주세요.',
    });
  // The dots at both ends make the label match whole parts of the host only. With the label "uni",
  // the host "mail.uni.tw" becomes ".mail.uni.tw." and contains ".uni.", while "myuni.tw" doesn't.
  // For the free kinds the form of the address is all that counts.
  const host = `.${email.slice(email.lastIndexOf('@') + 1)}.`;
  if (!isEmailAddress(email) || !(isFree || host.includes(`.${label}.`))) {
    throw new Refusal({
      en: 'This is not an address of your school.',
      zh: '這不是你學校的信箱。',
      ko: '학교 이메일 주소가 아니에요.',
    });
  }
  // Everybody sees it on the profile, so it leaves out the address.
  me.school_info = [{ school_name, school_domain: label }];
  // A new school drops what was proved for an earlier one, before the new proof is issued and
  // mailed.
  Object.assign(me, { email_verified: false, is_school_account: false });
  const proof = `pnType=email_confirm&id_token=${world.schoolProofs.issue(me)}`;
  world.mail(email, `/applinks/${world.shorten(proof)}`);
}

/**
 * The flags are set after `nameOf` has returned, so a throw from it leaves the member as before.
 * What it returns isn't needed here.
 */
const proofOfPhone = ({ world, me, text }: ApiRequest, key: string) => {
  world.accounts.nameOf('phone', text(key));
  Object.assign(me, { phone_verified: true, forum_phone_verified: true, phone_binding: true });
  return { success: true };
};

export const account: HandlersFor<typeof family> = {
  meShow: ({ world, me }) => ownRecord(world, me),
  meUpdate: (request) => {
    const { world, me } = request;
    // Kept from before `fillProfile` runs, so that a name from the form stays only with a member
    // who had none.
    const { name } = me;
    fillProfile(request);
    // Another name has a price: see `changeNickname`.
    if (name) me.name = name;
    return ownRecord(world, me);
  },
  meFilterUpdate: ({ me, has, number, numbers }) => {
    for (const key of filterKeys) {
      // A filter that isn't sent keeps its value, so the app can change a single one.
      if (!has(key)) continue;
      // The one filter that holds a list; the others are single numbers.
      if (key === 'favor_languages') me.favor_languages = numbers(key);
      else me[key] = number(key);
    }
    // Answers with all the filters, changed or not.
    return Object.fromEntries(filterKeys.map((key) => [key, me[key]]));
  },
  updateLocation: ({ me, has, number }) => {
    // Taken as a pair, so that a new latitude never meets an old longitude.
    if (has('lat') && has('lon')) Object.assign(me, { lat: number('lat'), lon: number('lon') });
  },
  changeNickname: ({ world, me, text }) => {
    const name = text('name', LONGEST_NAME);
    if (!name) throw nameless();
    // The first change is free, as the count is still 0; from the second on it costs
    // RENAMING_PRICE. Paying comes before the writing, so a throw from `pay` leaves name and count
    // alone.
    if (me.nickname_changed_count > 0) world.wallet.pay(me, RENAMING_PRICE);
    me.name = name;
    me.nickname_changed_count += 1;
    return { coin: me.coin, changed_count: me.nickname_changed_count };
  },
  getUserTargetLabel: ({ member }) => {
    const { target_label, voice_type } = member('user_id');
    return { target_label, voice_type };
  },
  confirmTos: ({ me }) => void Object.assign(me, { require_confirm_tos: false }),
  deleteAccount: ({ world, me, sender }) => {
    // One that another phone has bought is not known everywhere.
    if (Object.values(planOf(me)).some(Boolean))
      throw new Refusal({
        en: 'You cannot delete the account until your premium membership ends.',
        zh: '會員到期後才能刪除帳號。',
        ko: '프리미엄 멤버십이 끝나야 계정을 삭제할 수 있어요.',
      });
    forgetMember(world, me);
    world.repeats.forget(sender);
    return { success: true };
  },

  // Without a school account there is nothing to verify and the answer is true.
  // `checkSchoolEmailVerify` looks at the flag alone, so right after `verifySchool` the two
  // answers differ.
  checkEmailVerify: ({ me }) => ({ verified: !me.is_school_account || Boolean(me.email_verified) }),
  checkSchoolEmailVerify: ({ me }) => ({ verified: Boolean(me.email_verified) }),
  verifySchoolEmail: verifySchool,
  toggleSchoolInfo: verifySchool,
  verifyFirebasePhone: (request) => proofOfPhone(request, 'id_token'),
  phoneBinding: (request) => proofOfPhone(request, 'firebase_id_token'),
  fetchFacebookAuth: ({ world, me, text }) => {
    world.accounts.nameOf('facebook', text('access_token'));
    Object.assign(me, { forum_phone_verified: true });
    return { success: true };
  },
  generateOtp: ({ world, addressee }) => {
    const to = addressee('phone');
    // The code leaves in this event only; the answer doesn't carry it.
    world.events.emit('letter', { to, text: world.accounts.sendCode(to) });
    return { success: true };
  },
  otpBindingNumbers: ({ world, me, text, guesser }) => {
    if (!world.accounts.useCode(text('phone'), text('otp_code'), guesser)) {
      throw wrongCode();
    }
    Object.assign(me, { phone_binding: true, sms_phone_verified: true, phone_verified: true });
    return { success: true };
  },
  uploadAuthenticationPicture: ({ world, me, file }) => {
    const mark = (authentication_status: string) => {
      const authentication_picture_config = { enabled: true, authentication_status };
      Object.assign(me, { authentication_picture_config });
    };
    const { review_status } = world.files.review(me, file, () => {
      mark('passed');
      me.authentication_status = 'passed';
      me.is_reality_identify = true;
    });
    // Shows the status that `review` has returned. If its callback runs later, it replaces this
    // with "passed" and sets the two other fields as well.
    mark(review_status);
    return { review_status };
  },

  mePushTokensCreate: accepted,
  mePushTokensCreateV2: accepted,
  registerAppsflyer: accepted,

  trackKivo: accepted,
  registerKivo: ({ me }) => ({ tumo_access_token: `kivo-${me.id}` }),
  olJwtToken: ({ world, me }) => ({ success: true, jwt_token: world.idTokens.issue(me.id) }),

  submitSurvey: accepted,
  submitNPSSurvey: accepted,
  fetchMyAppRatings: ({ world, me }) => ({ data: world.ratings.get(me) ?? [] }),
  submitMyRating: ({ world, me, text, number }) => {
    // Ratings add up: a second one for the same position is appended and doesn't replace the
    // first. Position "home" with rating 4 is kept as { home: 4 }.
    const given = world.ratings.get(me) ?? [];
    world.ratings.set(me, [...given, { [text('position', LONGEST_CHOICE)]: number('rating') }]);
  },
};

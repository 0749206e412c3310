import { ApiClient } from '@/api/ApiClient';
import { isRefusal } from '@/api/ServerError';
import { User } from '@/models/User';
import { showDecorations } from './decorations/showDecorations';
import { EventBus } from './EventBus';
import { adminSettings } from './session/adminSettings';
import { getFavorLanguages } from './session/languages';
import { changeUser } from './session/member';
import { session } from './session/state';

declare module './EventBus' {
  interface Events {
    /** The service says nothing to the signed-in member, not even who they are. */
    MemberRefused: undefined;
  }
}

type Field = keyof typeof User.mapping;

/**
 * Fields that keep their values until the next start: sign-in data that is in use, and offers that were closed or used
 * up on this phone.
 */
const kept: ReadonlySet<Field> = new Set<Field>([
  'token',
  'phoneLoginToken',
  'passwordResetToken',
  'firebaseToken',
  'matchServer',
  'agora',
  'webrtcServers',
  'tumoToken',
  'tabs',
  'defaultTab',
  'inAppSurveyConfig',
  'NPSConfig',
  'rozidarCampaign',
  'cansIapBlockConfig',
  'enableSweetChild',
  'enableRichMan',
]);
const renewed = (Object.keys(User.mapping) as Field[]).filter(
  (field) => User.mapping[field].key !== '' && !kept.has(field),
);

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * Fetches the member's record and merges it in. A field that has changed here during the request stays, since the
 * reply may be stale; it may also be newer, so there is a second request then.
 */
async function ask(isLast = false): Promise<void> {
  const { user } = session;
  const changed = new Set<string>();
  const listening = EventBus.addListener('AppCenterUserChanged', (fields) => {
    for (const field of fields) changed.add(field);
  });
  try {
    const answer = await ApiClient.sharedInstance().meShow();
    if (!answer.id) throw new Error('The answer names no member');
    Object.assign(answer, await adminSettings(answer));
    if (!user || session.user !== user) return;
    const language = getFavorLanguages();
    getFavorLanguages(answer);
    const news = renewed.filter((field) => !isSame(user[field], answer[field]));
    const taken = news.filter((field) => !changed.has(field));
    changeUser(Object.fromEntries(taken.map((field) => [field, answer[field]])));
    // Badges and decorations differ by the first language.
    if (getFavorLanguages() !== language) {
      await showDecorations();
      EventBus.emit('AppCenterUserChanged', ['favorLanguages']);
    }
    if (taken.length < news.length && !isLast) await ask(true);
  } catch (error) {
    if (isRefusal(error)) EventBus.emit('MemberRefused');
    throw error;
  } finally {
    listening.remove();
  }
}

let last: Promise<void> = Promise.resolve();
let next: Promise<void> | undefined;

/**
 * Fetches the signed-in member's record anew: they may have changed something on another phone. Requests run one
 * after the other, so that no stale reply overwrites a newer one; calls during a request share the next one. For the same
 * reason whoever saves something sends only what was changed.
 */
export function renewUser(): Promise<void> {
  next ??= last
    .catch(() => {})
    .then(() => {
      next = undefined;
      return ask();
    });
  last = next;
  return next;
}

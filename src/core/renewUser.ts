import { ApiClient } from '@/api/ApiClient';
import { User } from '@/models/User';
import { showDecorations } from './decorations/showDecorations';
import { EventBus } from './EventBus';
import { adminSettings } from './session/adminSettings';
import { getFavorLanguages } from './session/languages';
import { changeUser } from './session/member';
import { session } from './session/state';

type Field = keyof typeof User.mapping;

/** What came with the sign-in and is in use, and what was closed or used up on this phone: it stays for the rest of the run. */
const kept: ReadonlySet<Field> = new Set<Field>([
  ...(['token', 'phoneLoginToken', 'passwordResetToken', 'firebaseToken', 'matchServer'] as const),
  ...(['agora', 'webrtcServers', 'tumoToken', 'tabs', 'defaultTab'] as const),
  ...(['inAppSurveyConfig', 'NPSConfig', 'rozidarCampaign', 'cansIapBlockConfig'] as const),
  ...(['enableSweetChild', 'enableRichMan'] as const),
]);
const renewed = (Object.keys(User.mapping) as Field[]).filter(
  (field) => User.mapping[field].key !== '' && !kept.has(field),
);

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * What has changed here while it was asked stays, since the answer may be older. It may be newer as well, so that the
 * service is asked once more.
 */
async function ask(isLast = false): Promise<void> {
  const { user } = session;
  const changed = new Set<string>();
  const listening = EventBus.addListener('AppCenterUserChanged', (fields) => {
    for (const field of fields) changed.add(field);
  });
  try {
    const answer = await ApiClient.sharedInstance().meShow();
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
  } finally {
    listening.remove();
  }
}

let last: Promise<void> = Promise.resolve();
let next: Promise<void> | undefined;

/**
 * Takes over what the service says about the signed-in member now: they may have bought, written or chosen something on
 * another phone. One answer is waited for at a time, so that no late one covers a newer one. Whoever comes meanwhile gets
 * the next, which knows of all that has happened until then.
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

import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { appVersion, model, systemName, systemVersion } from '@/platform/device';

const names = {
  Account: 'feedbackAccount',
  Subcription: 'feedbackSubscripton',
  ErrorReport: 'feedbackError',
  Proposal: 'feedbackProposal',
  Suggestion: 'feedbackSuggestion',
} as const;
export type FeedbackCategory = keyof typeof names;

/** What members write about, in the order in which it is offered. */
export const categories = Object.keys(names) as FeedbackCategory[];
export const nameOf = (category: FeedbackCategory) => Strings[names[category]];

const describe = ({ id, email = '' }: User) => `[User]${id}[Email]${email}`;

const aboutDevice = () =>
  `[Device]${model()}[System]${systemName()}[OS]${systemVersion()}[Version]${appVersion()}`;

/** A link to a letter to the people behind the app, which the member goes on writing. It says who writes from which device. */
export function feedbackMail(category: FeedbackCategory): string {
  const { user } = session;
  const body = [
    category === 'Account' ? Strings.feedbackHintForAccountIssue : '',
    '',
    '-'.repeat(30),
    Strings.feedbackHint,
    (user ? describe(user) : '') + aboutDevice(),
  ].join('\r\n');
  const subject = `Orlem-[${nameOf(category)}]`;
  const fields = { subject, body, cc: '' };
  const query = Object.entries(fields).map(([key, text]) => `${key}=${encodeURIComponent(text)}`);
  return `mailto:${settings.SUPPORT_EMAIL}?${query.join('&')}`;
}

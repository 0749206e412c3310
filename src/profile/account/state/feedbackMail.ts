import { aboutSender, supportMail } from '@/core/supportMail';
import { Strings } from '@/i18n/Strings';

const names = {
  Account: 'feedbackAccount',
  Subcription: 'feedbackSubscripton',
  ErrorReport: 'feedbackError',
  Proposal: 'feedbackProposal',
  Suggestion: 'feedbackSuggestion',
} as const;
export type FeedbackCategory = keyof typeof names;

/** The categories of feedback, in the order of the menu. */
export const categories = Object.keys(names) as FeedbackCategory[];
export const nameOf = (category: FeedbackCategory) => Strings[names[category]];

/** A mail to support for the member to complete. It names their account and device. */
export const feedbackMail = (category: FeedbackCategory) =>
  supportMail(`Orlem-[${nameOf(category)}]`, [
    category === 'Account' ? Strings.feedbackHintForAccountIssue : '',
    '',
    '-'.repeat(30),
    Strings.feedbackHint,
    aboutSender(),
  ]);

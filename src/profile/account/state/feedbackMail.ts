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

/** What members write about, in the order in which it is offered. */
export const categories = Object.keys(names) as FeedbackCategory[];
export const nameOf = (category: FeedbackCategory) => Strings[names[category]];

/** A letter to the people behind the app, which the member goes on writing. It says who writes from which device. */
export const feedbackMail = (category: FeedbackCategory) =>
  supportMail(`Orlem-[${nameOf(category)}]`, [
    category === 'Account' ? Strings.feedbackHintForAccountIssue : '',
    '',
    '-'.repeat(30),
    Strings.feedbackHint,
    aboutSender(),
  ]);

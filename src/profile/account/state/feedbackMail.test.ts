/*
 * Checks the mail link for an account issue, for a member without an email address and for nobody
 * signed in. Each case compares the address, the order of the parameters, the subject and the
 * body.
 */
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { type FeedbackCategory, feedbackMail } from './feedbackMail';

beforeAll(() => loadStrings('en'));

/**
 * The id appears in the expected bodies as [User]7.
 */
const me = (fields: Partial<User>) => Object.assign(new User(), { id: 7, ...fields });

// The s flag lets the dots in the patterns run across line breaks.
it.each<[string, User | undefined, FeedbackCategory, string, RegExp]>([
  [
    'about an account',
    me({ email: 'a&b@c.example' }),
    'Account',
    'Account Issues',
    /^Please provide your email and phone number .*\[User\]7\[Email\]a&b@c\.example\[Device\]/s,
  ],
  [
    'without an address',
    me({}),
    'Proposal',
    'Partnership Opportunities',
    /^\r\n\r\n-{30}\r\n.*\[User\]7\[Email\]\[Device\]/s,
  ],
  [
    'by nobody yet',
    undefined,
    'ErrorReport',
    'Technical Errors',
    /Thank you!\r\n\[Device\].*\[System\].*\[OS\].*\[Version\]/s,
  ],
])('composes a letter %s', (_, user, category, subject, body) => {
  session.user = user;
  // Parsing decodes the values. An unescaped & in the first case's email would cut the body short
  // and add a parameter, which the check of the keys would notice.
  const { protocol, pathname, searchParams } = new URL(feedbackMail(category));
  expect(protocol + pathname).toBe('mailto:support@orlem.example');
  expect([...searchParams.keys()]).toEqual(['subject', 'body', 'cc']);
  expect(searchParams.get('subject')).toBe(`Orlem-[${subject}]`);
  expect(searchParams.get('body')).toMatch(body);
});

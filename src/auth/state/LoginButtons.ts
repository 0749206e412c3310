/** The ways of signing in. A member's way travels along as `loginFrom` and names the reports of the sign-in. */
const LoginButtons = {
  Google: 'Google',
  Apple: 'Apple',
  Line: 'Line',
  Kakao: 'Kakao',
  Phone: 'Phone',
  Mail: 'Mail',
  Signup: 'Signup',
} as const;

export type SignInKind = keyof typeof LoginButtons;

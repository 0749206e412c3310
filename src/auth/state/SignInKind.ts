/** The ways of signing in. A member's way travels along as `loginFrom` and names the reports of the sign-in. */
export type SignInKind = 'Google' | 'Apple' | 'Line' | 'Kakao' | 'Phone' | 'Mail' | 'Signup';

import type { ScreenLoaders } from '@/platform/navigator/types';
import type { PhonePageProps } from './FirebasePhoneView';
import type { SignInKind } from './LoginButtons';
import type { EmailScreenProps } from './state/useEmailSignIn';

/** The screens on the way from the first start to the main screen. */
export interface AuthScreens {
  'views.RegisterView': object;
  'views.SignInAllFunctionsView': {
    signInButtonPressed: (kind: SignInKind, done: () => void) => void;
  };
  'views.KoreaPhoneHintView': { login: () => void };
  'views.FirebasePhoneView': PhonePageProps;
  'views.SignInView': EmailScreenProps;
  'views.SignInViewOld': EmailScreenProps;
}

export const authScreens: ScreenLoaders<AuthScreens> = {
  'views.RegisterView': () => import('./screens/RegisterView'),
  'views.SignInAllFunctionsView': () => import('./screens/SignInAllFunctionsView'),
  'views.KoreaPhoneHintView': () => import('./screens/KoreaPhoneHintView'),
  'views.FirebasePhoneView': () => import('./FirebasePhoneView'),
  'views.SignInView': () => import('./screens/SignInView'),
  'views.SignInViewOld': () => import('./screens/SignInViewOld'),
};

/*
 * Ties the name of each sign-in and onboarding screen to its props and to the code that loads it.
 * AuthScreens holds the props by name, and a screen looks its own up there, as SchoolVerifyView
 * does through ScreenProps. The table authScreens is typed by the same interface, so a new screen
 * needs an entry in both under the same name. The imports at the top are types only and vanish
 * when compiled, so reading this table loads none of the screens themselves.
 */
import type { User } from '@/models/User';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { LanguagePickerProps } from './languages/screens/LanguageView';
import type { SlidesProps } from './permissions/state/useSlides';
import type { PhoneBindingProps } from './phoneBinding/OLPhoneView';
import type { FinishingButtonProps } from './profileForm/components/avatarButtons';
import type { AvatarSettingProps } from './profileForm/screens/AvatarSettingView';
import type { PictureScreenProps } from './profileForm/screens/PictureView';
import type { CameraScreenProps } from './realPerson/screens/RealPersonVerificationCameraView';
import type { SchoolListProps } from './school/screens/SchoolListView';
import type { PhonePageProps } from './screens/FirebasePhoneView';
import type { PolicyProps } from './screens/PolicyView';
import type { SignInKind } from './state/SignInKind';
import type { EmailScreenProps } from './state/useEmailSignIn';

/** The screens on the way from the first start to the main screen. */
export interface AuthScreens {
  'views.RegisterView': object;
  'views.SignInAllFunctionsView': {
    /**
     * Whoever opens the screen supplies this function and has to call done when the attempt is
     * over. SignInAllFunctionsView shows its spinner from the press until that call, so a path
     * that forgets done, for instance after a cancelled sign-in, leaves it spinning.
     */
    signInButtonPressed: (kind: SignInKind, done: () => void) => void;
  };
  'views.KoreaPhoneHintView': { login: () => void };
  'views.FirebasePhoneView': PhonePageProps;
  'views.SignInView': EmailScreenProps;
  'views.SignInViewOld': EmailScreenProps;
  'views.EditView': ProfileFormProps;
  'views.PermissionView': SlidesProps;
  'views.AuthLocalView': object;
  'views.OLPhoneView': PhoneBindingProps;
  'views.AuthenticationView': object;
  'views.LanguageView': LanguagePickerProps;
  'views.PolicyView': PolicyProps;
  'views.SchoolVerifyView': object;
  'views.SchoolListView': SchoolListProps;
  'views.RealPersonVerificationView': object;
  'views.RealPersonVerificationCameraView': CameraScreenProps;
  'views.ResetPasswordView': object;
  'views.PhoneLoginResetPassword': { user: User };
  'views.ApplyView': object;
  'views.EditViewOld': ProfileFormProps;
  'views.PictureView': PictureScreenProps;
  'views.AvatarSettingView': AvatarSettingProps;
  'views.SettingInterestView': object;
  'button.AvatarSettingViewSkipButton': FinishingButtonProps;
  'button.AvatarSettingViewDoneButton': FinishingButtonProps & { isDone?: boolean };
  'views.LocationView': { type?: 'first'; setPermissionStatus?: () => void };
}

/** The form that a member without a name has to fill in. */
interface ProfileFormProps {
  /**
   * Both form screens, 'views.EditView' and 'views.EditViewOld', share these props. Since both
   * fields are optional, an empty object is valid, and the forms have to cope with either one
   * missing.
   */
  type?: 'normal';
  loginFrom?: SignInKind;
}

/**
 * Every entry is a function around import(), so a screen's module is fetched and run when its
 * loader is called, not at the start. A loader has to resolve to an object whose default is the
 * component. The two avatar buttons are named exports of one module, so their loaders wait for it
 * and wrap the wanted export as default. The module is evaluated once, even when both loaders run.
 * A path written here must point to a module with a default export, or to such a wrapper.
 */
export const authScreens: ScreenLoaders<AuthScreens> = {
  'views.RegisterView': () => import('./screens/RegisterView'),
  'views.SignInAllFunctionsView': () => import('./screens/SignInAllFunctionsView'),
  'views.KoreaPhoneHintView': () => import('./screens/KoreaPhoneHintView'),
  'views.FirebasePhoneView': () => import('./screens/FirebasePhoneView'),
  'views.SignInView': () => import('./screens/SignInView'),
  'views.SignInViewOld': () => import('./screens/SignInViewOld'),
  'views.EditView': () => import('./onboarding/screens/EditView'),
  'views.PermissionView': () => import('./permissions/PermissionView'),
  'views.AuthLocalView': () => import('./permissions/screens/AuthLocalView'),
  'views.OLPhoneView': () => import('./phoneBinding/OLPhoneView'),
  'views.AuthenticationView': () => import('./phoneBinding/screens/AuthenticationView'),
  'views.LanguageView': () => import('./languages/screens/LanguageView'),
  'views.PolicyView': () => import('./screens/PolicyView'),
  'views.SchoolVerifyView': () => import('./school/screens/SchoolVerifyView'),
  'views.SchoolListView': () => import('./school/screens/SchoolListView'),
  'views.RealPersonVerificationView': () =>
    import('./realPerson/screens/RealPersonVerificationView'),
  'views.RealPersonVerificationCameraView': () =>
    import('./realPerson/screens/RealPersonVerificationCameraView'),
  'views.ResetPasswordView': () => import('./password/screens/ResetPasswordView'),
  'views.PhoneLoginResetPassword': () => import('./password/screens/PhoneLoginResetPassword'),
  'views.ApplyView': () => import('./password/screens/ApplyView'),
  'views.EditViewOld': () => import('./profileForm/screens/EditViewOld'),
  'views.PictureView': () => import('./profileForm/screens/PictureView'),
  'views.AvatarSettingView': () => import('./profileForm/screens/AvatarSettingView'),
  'views.SettingInterestView': () => import('./profileForm/screens/SettingInterestView'),
  'button.AvatarSettingViewSkipButton': async () => ({
    default: (await import('./profileForm/components/avatarButtons')).AvatarSettingViewSkipButton,
  }),
  'button.AvatarSettingViewDoneButton': async () => ({
    default: (await import('./profileForm/components/avatarButtons')).AvatarSettingViewDoneButton,
  }),
  'views.LocationView': () => import('./location/screens/LocationView'),
};

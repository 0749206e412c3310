/*
 * Supplies the title, optional value and press action for each row name in AccountRow. The
 * returned record covers the whole union, so a name added there does not compile until it has an
 * entry here; which rows appear, and in what order, is settled in accountRows. Small local helpers
 * build the rows that open a web page or another screen, while phoneRow works out the phone row
 * from the member and the verification setting. Texts and addresses are read during the call, so a
 * changed member or language shows once accountLooks is called again.
 */
import { getPhoneVerification } from '@/core/config/signIn';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { ViewName } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import type { ListRowProps } from '@/ui/ListRow';
import { bindPhone } from './account';
import type { AccountRow } from './accountRows';
import { askForCode } from './askForCode';
import type { OwnPage } from './OwnPage';

/** Korean law requires these to stand out. */
const legal = {
  titleStyle: { color: getTheme().olBlue, fontWeight: '700' },
  trailing: null,
} as const;

/** The text of each row under "Account", and its action. */
export function accountLooks(
  page: OwnPage,
  me: User | undefined,
  version: string,
): Record<AccountRow, ListRowProps> {
  const { navigator, whileBusy } = page;
  // The title serves twice, as the row's text and as a property of the browser view.
  const browse = (title: string, url: string) => ({
    title,
    onPress: () => navigator.push({ screen: 'views.BrowserView', passProps: { url, title } }),
  });
  // Unlike browse, this hands the title to the navigator itself, together with a visible
  // navigation bar.
  const leadTo = (screen: ViewName, title: string) => ({
    title,
    onPress: () => navigator.push({ screen, title, navigatorStyle: { navBarHidden: false } }),
  });
  // The parameter page is a file name and hides the outer page within this helper. 'privacy' gives
  // a path ending in /Web/terms/ko/privacy.html.
  const korean = (title: string, page: string) => ({
    ...browse(title, `${settings.EVENT_PAGE_DOMAIN}/Web/terms/ko/${page}.html`),
    ...legal,
  });

  return {
    phoneBinding: phoneRow(page, me),
    upgradeVerification: browse(
      Strings.starPersonalView_upgradeVerification,
      settings.UPGRADE_FORM_URL,
    ),
    redeemed: {
      title: Strings.starPersonalView_redeemedCodeInput,
      trailing: null,
      onPress: () => askForCode(page),
    },
    coupons: leadTo('views.AngelCouponView', Strings.starPersonalView_coupon),
    faq: leadTo('views.FAQView', Strings.faq),
    feedback: leadTo('views.FeedbackView', Strings.feedback),
    friendshipSafety: browse(
      Strings.starPersonalView_friendshipSafety,
      `${settings.WEBSITE_URL}/friendship_safety`,
    ),
    realPerson: leadTo('views.RealPersonVerificationView', Strings.real_person_verification),
    terms: browse(Strings.terms, settings.TERMS_URL),
    koreanTerms: korean(Strings.signinView_krPolicySignUpTerm, 'terms'),
    koreanPolicy: korean(Strings.signinView_krPolicySignUpPolicy, 'privacy'),
    version: { title: Strings.starPersionalView_version, value: version },
    restore: {
      title: Strings.refreshPurchase,
      trailing: null,
      // The controller is created at the press, not while the rows are built.
      onPress: () => whileBusy(() => new PurchaseController(navigator).restorePurchases()),
    },
  };
}

/**
 * The order of the tests matters: a linked number is shown as linked whatever the verification
 * setting, and the link action is offered last.
 */
function phoneRow({ navigator, tell, whileBusy }: OwnPage, me?: User): ListRowProps {
  const title = Strings.starPersonalView_phoneBinding;
  if (me?.phoneBinding) return { title, value: Strings.starPersonalView_phoneBinding_linked };
  // Only this page verifies a number for the service.
  if (getPhoneVerification() !== 'firebase') return { title };

  // The phone view receives this as login and passes the token. The success message depends on a
  // truthy result of bindPhone; otherwise nothing is told here.
  const bind = (idToken: string) =>
    whileBusy(async () => {
      if (await bindPhone(idToken)) tell(Strings.phoneBindingSuccess, 'icon_success');
    });
  return {
    title,
    value: Strings.starPersonalView_phoneBinding_link,
    onPress: () =>
      navigator.push({
        screen: 'views.FirebasePhoneView',
        title,
        passProps: { login: bind, shouldPopView: true },
      }),
  };
}

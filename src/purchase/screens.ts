import type { ScreenLoaders } from '@/platform/navigator/types';
import type { IntroBtnEvent, PurchaseScenario } from '@/ui/requests';
import type { IntroPager } from './PurchaseController';
import type { IAPProductItem } from './state/IAPProductItem';
import type { PlanKind, Purchase, PurchaseKind } from './state/kinds';

export interface PaywallSheetProps {
  type: PurchaseKind;
  items: readonly IAPProductItem[];
  purchase: Purchase;
  scenario?: PurchaseScenario;
  /** Pays with the member's cans. */
  purchaseHello?: (cans: number) => Promise<void>;
  /** Runs when the member leaves after trying to buy. */
  showCansRewardDialog?: () => void;
  /** Shown alone, with its free days. */
  freeTrialItem?: IAPProductItem;
  introBtnEvent?: IntroBtnEvent;
  initIntroIndex?: IntroPager;
}

interface StoreProps {
  /** A page of the main screen, without a back button. */
  isTab?: boolean;
}

export interface PurchaseScreens {
  /** The sheet of most offers. */
  'views.PurchaseIntroViewV2': PaywallSheetProps;
  /** All products of a kind, on one page. */
  'views.PurchaseDetailView': Pick<
    PaywallSheetProps,
    'type' | 'items' | 'purchase' | 'introBtnEvent' | 'showCansRewardDialog'
  >;
  /** One plan on a card. */
  'views.PurchaseIntroView': {
    item: IAPProductItem;
    purchase: Purchase;
    type?: PlanKind;
    scenario?: PurchaseScenario;
  };
  /** The discount on the first month. */
  'views.IntroductoryView': {
    item: IAPProductItem;
    purchase: Purchase;
    dismiss: () => void;
    introBtnEvent?: IntroBtnEvent;
  };
  /** The store. */
  'views.StoreView': StoreProps;
  'views.PurchaseView': StoreProps;
  /** Cans and gifts in one, for guests of live rooms. */
  'views.StairBundleView': object;
}

export const purchaseScreens: ScreenLoaders<PurchaseScreens> = {
  'views.PurchaseIntroViewV2': () => import('./paywalls/screens/PurchaseIntroViewV2'),
  'views.PurchaseDetailView': () => import('./paywalls/screens/PurchaseDetailView'),
  'views.PurchaseIntroView': () => import('./paywalls/screens/PurchaseIntroView'),
  'views.IntroductoryView': () => import('./paywalls/screens/IntroductoryView'),
  'views.StoreView': () => import('./store/screens/StoreView'),
  'views.PurchaseView': () => import('./store/screens/StoreView'),
  'views.StairBundleView': () => import('./store/screens/StairBundleView'),
};

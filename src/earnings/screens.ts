import type { ScreenLoaders } from '@/platform/navigator/types';
import type { WithdrawType } from './state/exchange';
import type { ReportIndex } from './state/reports';

/** For what a host is called, and at what price a minute. */
export interface HostTerms {
  price: number;
  category: string;
  allowsVideo: boolean;
  videoPrice?: number;
}

/** The terms of hosts, and their earnings. */
export interface EarningsScreens {
  /** A host chooses for what and at what price they can be called. */
  'views.OLStartAngelDialog': {
    setAngel: (terms: HostTerms) => void;
    dismiss: () => void;
  };
  /** This month and all months before, in one page for each kind of work. */
  'views.AngelReportsSummaryView': { viewFrom?: 'me' | 'star' };
  /** One month, entry by entry. The month is written "2026/01". */
  'views.AngelReportsDetailView': { month: string; pageIndex: ReportIndex };
  /** Calls to hosts that cost the member nothing. */
  'views.AngelCouponView': object;
  /** Where members who have no contract change catnips into cans. */
  'views.WithdrawCansView': object;
  'views.WithdrawRegulationView': {
    type: WithdrawType;
    /** The member may ask for a contract. */
    can_apply?: boolean;
    /** The catnips it takes, as they are written. */
    exchange_threshold: string;
  };
  'views.OLWithdrawDialog': { withdrawCans: (points: number) => void; dismiss: () => void };
}

export const earningsScreens: ScreenLoaders<EarningsScreens> = {
  'views.OLStartAngelDialog': () => import('./screens/OLStartAngelDialog'),
  'views.AngelReportsSummaryView': () => import('./screens/AngelReportsSummaryView'),
  'views.AngelReportsDetailView': () => import('./screens/AngelReportsDetailView'),
  'views.AngelCouponView': () => import('./screens/AngelCouponView'),
  'views.WithdrawCansView': () => import('./screens/WithdrawCansView'),
  'views.WithdrawRegulationView': () => import('./screens/WithdrawRegulationView'),
  'views.OLWithdrawDialog': () => import('./screens/OLWithdrawDialog'),
};

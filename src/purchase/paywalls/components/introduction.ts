import type { User } from '@/models/User';
import type { IntroPage } from '@/models/user/purchaseFields';
import type { PurchaseScenario } from '@/ui/requests';
import type { IntroPager } from '../../PurchaseController';
import type { PurchaseKind } from '../../state/kinds';

/** The offered product, and the place where it was offered. */
export interface Offered {
  type: PurchaseKind;
  scenario?: PurchaseScenario;
}

/** The service's introduction of a product: text, colours and pages. */
export function introductionOf(user: User | undefined, { type, scenario }: Offered) {
  switch (type) {
    case 'cans':
      // Waves have texts of their own; the rest is that of cans.
      return {
        ...user?.cansIntroV2Config,
        ...(scenario === 'hello' && user?.helloIntroConfig),
      };
    case 'star_premium':
      return user?.starIntroV2Config;
    case 'match_premium':
      return user?.matchIntroV2Config;
    case 'premium_aurix':
      return user?.premiumAurixIntroConfig;
    default:
      return user?.vipIntroV2Config;
  }
}

/** From these places only the page about the wanted benefit is shown. */
const oneWish: readonly PurchaseScenario[] = [
  'fast_pass',
  'unlock_forum',
  'unlock_profile',
  'hello',
  'match_ticket',
];

/** The page about the wanted benefit, or all pages. */
export function introPagesOf(
  user: User | undefined,
  { initIntroIndex, ...offered }: Offered & { initIntroIndex?: IntroPager },
): readonly IntroPage[] {
  const { type, scenario } = offered;
  const pages = introductionOf(user, offered)?.intro_pager ?? [];
  const isWish = type === 'cans' && scenario !== undefined && oneWish.includes(scenario);
  const wanted =
    (isWish && pages.find((page) => page.scenario === scenario)) ||
    (initIntroIndex && pages.find(({ id }) => id === initIntroIndex));
  return wanted ? [wanted] : pages;
}

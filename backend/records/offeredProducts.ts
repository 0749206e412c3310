import type { ProductGroup } from '@/models/user/purchaseFields';
import { type Product, products, recordOf } from '../world/products';

/** Experiments are on as the text "1". */
type Flags = Readonly<Record<string, string>>;

const records = (list: readonly Product[]) => list.map(recordOf);

/** Plans by the week are an experiment. */
const withWeek = (list: readonly Product[], flag?: string) =>
  records(list.filter(({ membership }) => flag === '1' || membership?.unit !== 'week'));

const withIds = (group: ProductGroup): ProductGroup => ({
  all: Object.values(group).flatMap((list: { id: string }[]) => list.map(({ id }) => id)),
  ...group,
});

const introduction = { discounted_vip_bundle: { vip: 'intro' } };
const shared = { premium_aurix: 'aurix', ol_spotlight: 'spot' };

/** Which group is offered for what. Of both lists only the second entry counts. */
const iap_type = {
  android: {
    taplytics: ['', 'main'],
    taplytics_bundle: [{}, { match: 'match', star: 'star', vip: 'vip', ...shared }],
    plus_bundle_v2: { vip: 'plus' },
    consumable_vip_bundle: { vip: 'lite' },
    ...introduction,
  },
  ios: {
    taplytics: ['', 'main'],
    taplytics_bundle: [{}, { match_v3: 'match', star_v3: 'star', vip_v3: 'vip', ...shared }],
    ...introduction,
  },
};

/** The products for sale, in the groups that the app's paywalls show. */
export function offeredProducts(flags: Flags) {
  const vip = withWeek(products.vip, flags.enable_aurix_weekly_plan);
  const aurix = withWeek(products.aurix, flags.enable_premium_aurix_weekly_plan);
  const main = { coin: records(products.cans) };
  const star = { membership: records(products.star) };
  const match = { membership: records(products.match) };
  const spot = { specific_premium_membership: records(products.spotlight) };
  const intro = {
    membership: records(products.introduction),
    premium_aurix_membership: records(products.aurixIntroduction),
  };
  const plans = [star.membership, match.membership, vip, aurix, ...Object.values(intro)].flat();
  return {
    iap_type,
    iap_products: {
      android: {
        main,
        star,
        match,
        vip: { membership: vip },
        aurix: { membership: aurix },
        intro,
        plus: { membership: records(products.plus) },
        lite: { membership: records(products.lite) },
        spot,
      },
      ios: {
        main: withIds(main),
        star: withIds(star),
        match: withIds(match),
        intro: withIds(intro),
        spot: withIds(spot),
        // An iPhone takes the top plans from the last group that knows the member's own plan. This one knows them all.
        vip: {
          all: plans.map(({ id }) => id),
          membership: vip,
          premium_aurix_membership: aurix,
        },
      },
    },
    cans_products: products.cans.map(({ cans }) => cans),
  };
}

/*
 * Decides which rows the paywall sheet lists and which one is chosen at first. The formatter makes
 * the rows, which are mostly reversed for display, and placeOf then looks for the preferred one.
 * Cans and lite plans prefer the highlighted item, star and match plans shrink to a single row,
 * and the remaining plans follow the settings, the remote flags and the user's configuration.
 */
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { settings } from '@/core/settings';
import type { User } from '@/models/User';
import { isIOS } from '@/platform/os';
import type { PaywallSheetProps } from '../../screens';
import { type PlanDisplayItem, PurchaseItemFormatter } from '../../state/PurchaseItemFormatter';

/**
 * These functions are called without their object, so they must not rely on 'this'.
 */
const { formatLitePremium, regularCans, regularPrograms, regularSupportPrograms } =
  PurchaseItemFormatter;
const flags = RemoteConfigManager.sharedInstance();

interface SheetRows {
  rows: readonly PlanDisplayItem[];
  /** The index of the initial choice. */
  preselected: number;
}

/**
 * A missing row gives an empty list, with preselected still 0.
 */
const only = (row?: PlanDisplayItem): SheetRows => ({ rows: row ? [row] : [], preselected: 0 });

/** The rows of the paywall sheet, and the initial choice. */
export function sheetRows(
  { type, items, freeTrialItem }: Pick<PaywallSheetProps, 'type' | 'items' | 'freeTrialItem'>,
  user?: User,
): SheetRows {
  if (type === 'cans' || type === 'lite_premium') {
    const rows = (type === 'cans' ? regularCans : formatLitePremium)(items).reverse();
    return { rows, preselected: placeOf(rows, ({ item }) => item.highlight) };
  }
  if (type === 'star_premium' || type === 'match_premium') {
    const rows = regularPrograms(items).reverse();
    // Without a matching trial the second row is taken, counted after the reversal; a list of one
    // row then yields nothing.
    return only(rows.find(({ item }) => item.id === freeTrialItem?.id) ?? rows[1]);
  }

  const rows = regularSupportPrograms(items, type);
  // Reversing comes before any index is computed, since preselected refers to the order shown.
  if (!user?.shouldShowPaywallHorizontalEnable()) rows.reverse();
  const isSold = (id: string) => (row: PlanDisplayItem) => row.item.id === id;
  if (type === 'premium_aurix') {
    const byWeek = isIOS && flags.isPremiumAurixWeeklyPlanEnable();
    const id = byWeek
      ? settings.PRESELECTED_AURIX_PRODUCT_WEEKLY
      : settings.PRESELECTED_AURIX_PRODUCT;
    // If the wanted plan isn't sold, the last row is chosen: index 2 of three.
    return { rows, preselected: placeOf(rows, isSold(id), rows.length - 1) };
  }
  if (!user?.vipIntroV2Config?.show_promoted_item_only) return { rows, preselected: 0 };
  if (flags.isAurixWeeklyPlanEnable())
    return { rows, preselected: placeOf(rows, isSold(settings.PROMOTED_PREMIUM_PRODUCT_WEEKLY)) };
  // placeOf falls back to 0, so the first row is offered if the promoted plan isn't sold.
  return only(rows[placeOf(rows, isSold(settings.PROMOTED_PREMIUM_PRODUCT))]);
}

function placeOf(
  rows: readonly PlanDisplayItem[],
  isWanted: (row: PlanDisplayItem) => boolean,
  otherwise = 0,
): number {
  const place = rows.findIndex(isWanted);
  // The lower bound matters for an empty list, where rows.length - 1 is -1.
  return place < 0 ? Math.max(0, otherwise) : place;
}

/*
 * Opens the dialogs with which a member picks or pays for a kind of partner. Only chooseGender
 * saves something itself, through updateFilter; the other two just open a dialog.
 */
import { hasCans } from '@/core/hasCans';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { Count } from '../state/useTickets';
import { updateFilter } from './matchFilter';
import { GENDER_OPTIONS, indexOfGender } from './state/genderOptions';

/** Asks for a gender, which costs cans at each match. `done` runs once it is saved. */
export async function chooseGender(navigator: Navigator, done = () => {}): Promise<void> {
  const { orientation } = session.user ?? {};
  // A missing or zero orientation opens no dialog.
  if (!orientation) return;
  const { genderFilter, genderPurchase } = await catalog();
  // A confirmation without a choice counts as index 0, the free option.
  const choose = async (index = 0) => {
    // Read again on confirmation, because the membership may have changed while the dialog was
    // open.
    const { genderFilterConfig, membership } = session.user ?? {};
    const isFree = index === 0 || membership?.is_premium;
    // The cans are checked only if the choice isn't free. A member without premium who picks index
    // 1 needs cans_per_match cans, or is sent to the purchase and nothing is saved.
    const mayChoose = isFree || (await hasCans(genderFilterConfig?.cans_per_match ?? 0));
    if (!mayChoose) genderPurchase(navigator);
    else if (await updateFilter({ orientation: GENDER_OPTIONS[index]?.value })) done();
  };
  const confirm = {
    text: Strings.confirm,
    // The spelling of seletedIndex is part of the agreement with the dialog; under another name
    // the choice would be read as undefined, thus as index 0.
    onPress: (choice?: { seletedIndex: number }) => void choose(choice?.seletedIndex),
  };
  genderFilter(GENDER_OPTIONS, indexOfGender(orientation), confirm, navigator);
}

/** The filter that costs a ticket; its dialog starts the search. */
export const chooseGenderAndAge = (navigator: Navigator, tickets: Count) =>
  navigator.showLightBox({
    screen: 'views.GenderAgeFilterDialog',
    passProps: { tickets },
    style: {
      backgroundBlur: 'none',
      backgroundColor: 'rgba(0,0,0,0.5)',
      tapBackgroundToDismiss: true,
    },
    label: Strings.genderAgeFilter,
  });

/** Sells the plan without a ticket. */
export const offerUpgrade = async (navigator: Navigator): Promise<void> =>
  void (await catalog()).showUpgradeDialog(
    navigator,
    Strings.genderAgeFilterUpgradePremiumTitle,
    Strings.genderAgeFilterUpgradePremiumDesc,
    [Strings.forumlistView_cancel, Strings.purchaseIntroView_purchaseCTA],
  );

/*
 * Lets a member choose how many cans to give, from fixed amounts or a typed number, and sends
 * them. The choice and the typed text together give `amount`, which gives `cans` for the button
 * and for `donate`. After a success the dialog closes and the news is told; with too few cans the
 * store opens instead.
 */
import { useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { TooFewCans } from '@/core/payOnce';
import { getTheme } from '@/core/Theme';
import { figureText } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { isAndroid } from '@/platform/os';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Button } from '@/ui/Button';
import { Choices } from '@/ui/Choices';
import { ImageAssets } from '@/ui/images';
import { TextField } from '@/ui/TextField';
import type { Tell } from '@/ui/useTell';
import { afterTyping, amountText, cansIn, DonationItem, donate } from '../state/donation';
import { useClan } from '../state/ownClan';
import { useClanChange } from '../state/useClanChange';

interface ClanDonationPickerProps {
  navigator: Navigator;
  tell: Tell;
  /** Closes the dialog, then runs `then`. */
  close: (then?: () => void) => void;
  /** The service has taken the cans after all. */
  arrive: () => void;
}

/**
 * A function, so that the texts are read from `Strings` on each render and not once as the module
 * loads.
 */
const items = () => [
  { id: DonationItem.Cans5, text: Strings.donation5Cans },
  { id: DonationItem.Cans10, text: Strings.donation10Cans },
  { id: DonationItem.Cans50, text: Strings.donation50Cans },
  { id: DonationItem.Cans500, text: Strings.donation500Cans },
  { id: DonationItem.CansCustom, text: Strings.donationCustom },
];

export function ClanDonationPicker({ navigator, tell, close, arrive }: ClanDonationPickerProps) {
  const { coin: treasury } = useClan();
  const [item, setItem] = useState<DonationItem>(DonationItem.Cans5);
  const [typed, setTyped] = useState('');
  // The member may have closed the dialog meanwhile.
  const closeAndTell: Tell = (...words) => {
    close();
    tell(...words);
  };
  // The hook gets `closeAndTell` and not `tell`, so whatever it tells closes the dialog first.
  const { isBusy, run } = useClanChange(closeAndTell);
  const amount = amountText(item, typed);
  // At 0 the button below is disabled, so an empty choice can't be confirmed.
  const cans = cansIn(amount);

  const openStore = () => void new PurchaseController(navigator).showCoin();
  function confirm() {
    Keyboard.dismiss();
    void run(async () => {
      try {
        // `arrive` goes along for cans that are taken later. A falsy result goes to `run` as
        // false, and no success is told.
        if (!(await donate(cans, arrive))) return false;
        closeAndTell(Strings.donationSuccessful, 'icon_success');
      } catch (error) {
        // Only a lack of cans is dealt with here. Other errors go on to `run`.
        if (!(error instanceof TooFewCans)) throw error;
        // On Android the store has to wait until the dialog has closed, so it is passed as `then`.
        // Elsewhere it opens while the dialog is still there.
        if (isAndroid) close(openStore);
        else openStore();
      }
      // Reached after `TooFewCans` too: with the store opened, `run` gets true as it does after a
      // donation.
      return true;
    });
  }

  return (
    <View style={styles.picker}>
      <Image aria-hidden source={ImageAssets.clan_treasury} style={styles.treasury} />
      <Choices
        role="radio"
        title={`${Strings.clanFunds}: ${figureText(treasury)}`}
        hint={Strings.formatString(Strings.donationItemHint, amount)}
        options={items()}
        isChosen={(id) => id === item}
        onPress={(id) => {
          Keyboard.dismiss();
          setItem(id);
        }}
      />
      <TextField
        label={Strings.donationCustom}
        labelHidden
        placeholder={Strings.cans}
        keyboardType="number-pad"
        maxLength={7}
        value={typed}
        onFocus={() => setItem(DonationItem.CansCustom)}
        onChangeText={(text) => {
          setTyped(text);
          // Typing can change the choice as well: `afterTyping` works out the new one from the
          // current item and the new text.
          setItem(afterTyping(item, text));
        }}
      />
      <Button
        text={Strings.donationConfirm}
        busy={isBusy}
        disabled={cans === 0}
        onPress={confirm}
      />
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  picker: { gap: space.m, paddingTop: space.m, paddingHorizontal: space.l },
  treasury: { alignSelf: 'center', width: 56, height: 56 },
});

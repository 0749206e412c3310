/*
 * Lets a member choose how many cans to bid, by steps or by typing, and passes the amount on. The
 * knight's price is the starting amount, and nextBid and typedBid decide which others can follow.
 * The component itself keeps just the choice, tied to the info it was made for.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { KnightInfo } from '@/models/KnightInfo';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { CansLabel } from '@/ui/CansLabel';
import { TextDialogBuilder } from '@/ui/dialogs/TextDialogBuilder';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { FIRST_PRICE, nextBid, typedBid } from '../state/bid';

interface KnightAmountActionProps {
  info: KnightInfo;
  navigator: Navigator;
  isBusy: boolean;
  /**
   * seen is the info on the screen at the press, so the bid can name the knight and price the
   * member had in view.
   */
  bid: (price: number, seen: KnightInfo) => void;
}

/** Chooses the bid for the knight's place, and sends it. */
export function KnightAmountAction({ info, navigator, isBusy, bid }: KnightAmountActionProps) {
  // The first price stands in only when the knight's price is undefined.
  const { knightPrice: price = FIRST_PRICE } = info;
  // useState uses its argument for the first render alone, so the choice keeps the info it belongs
  // to. If a member chose 600 at a price of 500 and a reload brings 520, the info is another
  // object and the amount falls back to 520. A reload with the same price resets the choice as
  // well.
  const [chosen, choose] = useState({ info, amount: price });
  // A new price resets the choice.
  const amount = chosen.info === info ? chosen.amount : price;
  // Stores the present info with the amount; with an older one the next render would ignore the
  // choice.
  const change = (to: number) => choose({ info, amount: to });

  const type = () =>
    new TextDialogBuilder(navigator)
      .setHeader(Strings.guardian_dialog_title)
      .setHeaderDesc(`${Strings.guardian_dialog_hint1}\n${Strings.guardian_dialog_hint2}`)
      .setTextInputPlaceholder(String(price))
      .setKeyboardType('number-pad')
      .setMultiline(false)
      .setKeyboardFocus(true)
      .addActions([
        { text: Strings.cancel },
        {
          text: Strings.confirm,
          // Where typedBid gives no amount for the input, the one chosen when the dialog opened
          // stays.
          onPress: (typed) => change(typedBid(typed, info) ?? amount),
        },
      ])
      .show();

  // The minus is disabled at the price itself, so at 500 of 500 a member can't step lower. The
  // plus has no limit here, and the balance isn't checked until the bid.
  return (
    <View style={styles.card}>
      <Text numberOfLines={2} style={[textStyles.body, styles.text]}>
        {Strings.formatString(Strings.guardian_knight_panel_hint, price)}
      </Text>
      <View style={styles.row}>
        <Tappable
          aria-label="−"
          disabled={amount <= price}
          aria-disabled={amount <= price}
          onPress={() => change(nextBid(amount, -1, info))}
          style={[styles.step, amount <= price && styles.off]}
        >
          <Image source={ImageAssets.icon_minus} style={styles.sign} />
        </Tappable>
        <Tappable onPress={type} style={styles.amount}>
          <CansLabel cans={amount} size={22} />
        </Tappable>
        <Tappable
          aria-label="+"
          onPress={() => change(nextBid(amount, 1, info))}
          style={styles.step}
        >
          <Image source={ImageAssets.icon_plus} style={styles.sign} />
        </Tappable>
      </View>
      <Text style={[textStyles.caption, styles.text]}>{Strings.guardian_knight_panel_hint2}</Text>
      <Button
        // A new button for each price.
        key={price}
        text={Strings.guardian_knight_panel_action}
        busy={isBusy}
        onPress={() => bid(amount, info)}
      />
    </View>
  );
}

const { space, surface, radius, touch } = getTheme();
const styles = StyleSheet.create({
  card: { gap: space.s, padding: space.l, borderRadius: radius.l, backgroundColor: surface.raised },
  text: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s },
  step: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.4 },
  sign: { width: 28, height: 28, tintColor: 'white' },
  amount: {
    minWidth: 128,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderRadius: radius.m,
    backgroundColor: surface.fill,
  },
});

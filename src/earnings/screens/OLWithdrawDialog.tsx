/*
 * Lets the member type an amount as points or as cans and keeps both fields in step. Each
 * keystroke replaces the whole pair with what amountsFor works out from the edited field, so
 * neither field has a state of its own. Every way out goes through answer, and confirming passes
 * on the points, not the cans.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { DIALOG_WIDTH, DialogPlace } from '@/ui/dialogs/DialogPlace';
import { useAnswer } from '@/ui/dialogs/useAnswer';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { type Amounts, amountsFor, LEAST_POINTS } from '../state/points';

/**
 * The first part names the amount a field edits, and serves as key, as source of the shown value
 * and as argument to amountsFor. The labels are read once, as the module loads.
 */
const fields: readonly [keyof Amounts, string][] = [
  ['points', Strings.withdrawView_points],
  ['cans', Strings.overviewCans],
];

/** Changes points into cans: whichever of the two is typed, the other one follows. */
export default function OLWithdrawDialog({
  withdrawCans,
  dismiss,
}: ScreenProps<'views.OLWithdrawDialog'>) {
  const [amounts, setAmounts] = useState<Amounts>({ points: 0, cans: 0 });
  // Called without an argument it just closes; the confirm button gives it the withdrawal to carry
  // out.
  const answer = useAnswer(dismiss);
  // Exactly LEAST_POINTS is enough to confirm, one less is not. Nine characters at most fit in a
  // field, which keeps typed numbers at 999999999 or below.
  return (
    <DialogPlace close={() => answer()}>
      <View style={styles.card}>
        <Text role="heading" style={[textStyles.title, styles.title]}>
          {Strings.withdrawView_exchangeDialogTitle}
        </Text>
        <View style={styles.row}>
          {fields.map(([field, label]) => (
            <View key={field} style={styles.part}>
              <TextField
                label={label}
                value={String(amounts[field])}
                keyboardType="phone-pad"
                maxLength={9}
                onChangeText={(text) => setAmounts(amountsFor(field, text))}
                style={styles.amount}
              />
            </View>
          ))}
        </View>
        <View style={styles.row}>
          <Button tone="quiet" text={Strings.cancel} onPress={() => answer()} style={styles.part} />
          <Button
            text={Strings.withdrawView_withdraw}
            disabled={amounts.points < LEAST_POINTS}
            onPress={() => answer(() => withdrawCans(amounts.points))}
            style={styles.part}
          />
        </View>
      </View>
    </DialogPlace>
  );
}

const { surface, radius, space } = getTheme();
const styles = StyleSheet.create({
  card: {
    width: DIALOG_WIDTH,
    gap: space.l,
    padding: space.l,
    borderRadius: radius.xl,
    backgroundColor: surface.high,
  },
  title: { textAlign: 'center' },
  row: { flexDirection: 'row', gap: space.m },
  part: { flex: 1 },
  amount: { textAlign: 'center' },
});

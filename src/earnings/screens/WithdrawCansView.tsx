/*
 * Shows the member's catnips, their past exchanges and a button that changes them into cans. One
 * exchange object feeds it all: its worth decides on the button, its history fills the list, and
 * the head reads both. The hook useCansExchange gets the same object along with tell, and returns
 * the action and its progress.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { CansLabel } from '@/ui/CansLabel';
import { ListRow } from '@/ui/ListRow';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { useTell } from '@/ui/useTell';
import { ExchangeHead } from '../components/ExchangeHead';
import { amountText, createExchange } from '../state/exchange';
import { useCansExchange } from '../state/useCansExchange';

/** Changes the catnips of members without a contract into cans. */
export default function WithdrawCansView({ navigator }: ScreenProps<'views.WithdrawCansView'>) {
  useScreenTracking('WithdrawCansView');
  // Created for the first render and kept, so that list, head and button go on sharing the same
  // stores.
  const [earnings] = useState(createExchange);
  // can_exchange decides whether the button works, while has_exchanged changes its label alone. As
  // long as can_exchange is missing, the button stays disabled.
  const { can_exchange, has_exchanged } = earnings.worth.use();
  const { tell, hint } = useTell();
  // isDone keeps the button disabled after an exchange, even if worth still says that one is
  // possible.
  const { isBusy, isDone, exchange } = useCansExchange(earnings, tell);
  const { bottom } = useSafeAreaInsets();
  // The empty state is a bare View, since the head already fills the page when there are no rows.
  // The button stands outside the list, so it stays in place while the rows scroll, and the bottom
  // inset is added to its padding.
  return (
    <SceneContainer>
      <PagedListView
        list={earnings.history}
        head={<ExchangeHead exchange={earnings} navigator={navigator} />}
        draw={({ created_at = '', exchange_amount }) => (
          <ListRow title={created_at} trailing={<CansLabel cans={amountText(exchange_amount)} />} />
        )}
        rowHeight={ROW}
        skeleton={<PendingRow />}
        empty={<View />}
      />
      <View style={[styles.foot, { paddingBottom: bottom + space.l }]}>
        <Button
          text={
            has_exchanged
              ? Strings.withdrawView_haveAlreadyWithdrawn
              : Strings.withdrawView_exchangeDialogTitle
          }
          busy={isBusy}
          disabled={!can_exchange || isDone}
          onPress={exchange}
        />
      </View>
      {hint}
    </SceneContainer>
  );
}

/** A day and its cans, until they come. */
const PendingRow = () => (
  <View style={styles.pending}>
    <View style={[styles.line, { width: '32%' }]} />
    <View style={[styles.line, { width: '18%' }]} />
  </View>
);

/**
 * Shared by the list's rowHeight and the pending row, so that the placeholders take the height the
 * list counts on. Standing below the components does no harm, as they read it when they render,
 * after the module has loaded.
 */
const ROW = 56;
const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  foot: { paddingHorizontal: space.l, paddingTop: space.m },
  pending: {
    height: ROW,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.l,
  },
  line: { height: 12, borderRadius: radius.s, backgroundColor: surface.fill },
});

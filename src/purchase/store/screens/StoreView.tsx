/*
 * Shows the store as a list of rows with a restore button below, and opens a sheet with the other
 * lengths of a membership on request. The rows are computed anew from the member on each render,
 * so a purchase shows as soon as the member changes. Presses go to `pressRow` and `findMore`; the
 * only state kept here is which membership is listed. The same view serves as a screen of its own
 * and as a tab.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useFreshUser } from '@/core/useFreshUser';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { IAPManager } from '../../state/IAPManager';
import { useIsBusy } from '../../state/openPaywalls';
import { restorePurchases } from '../../state/restore';
import { isStoreReady } from '../../state/showPaywall';
import { MoreOptions } from '../components/MoreOptions';
import { StoreBar } from '../components/StoreBar';
import { StoreItemRow } from '../components/StoreItemRow';
import { isPlan, type StorePlan } from '../state/plans';
import { findMore, pressRow } from '../state/storeActions';
import { featuredRow, storeRows } from '../state/storeRows';

/** The store: products, rewards to earn, and the button to restore purchases. */
export default function StoreView({ navigator, isTab = false }: ScreenProps<'views.StoreView'>) {
  useScreenView('StoreView');
  IAPManager.use();
  const user = useFreshUser();
  const isBusy = useIsBusy();
  // Only the kind is kept, not the row, so title and held state come from the current rows.
  const [listed, setListed] = useState<StorePlan>();
  useEffect(() => {
    // A tab has nothing to go back to. As a screen, the store turns off the back gesture and
    // closes itself if the products can't be loaded.
    if (isTab) return;
    navigator.setStyle({ disabledBackGesture: true });
    void isStoreReady().then((isReady) => isReady || navigator.close());
  }, [navigator, isTab]);
  // Must stay below all hooks, since React needs the same hooks on each render.
  if (!user) return null;

  // `featured` is compared by identity below, so it has to come from this very array.
  const rows = storeRows(user);
  const featured = featuredRow(rows);
  // The list closes once the membership is bought.
  const open = rows.find(({ type, isHeld }) => type === listed && !isHeld);
  // The sheet opens only after the plans are loaded and at least one was found; otherwise the
  // press changes nothing.
  const more = (kind: StorePlan) => async () => {
    if (await findMore(kind)) setListed(kind);
  };

  return (
    <SceneContainer>
      <StoreBar
        navigator={navigator}
        title={user.name}
        back={isTab ? undefined : navigator.close}
      />
      <ScrollView contentContainerStyle={styles.page}>
        {rows.map((row) => (
          <StoreItemRow
            key={row.type}
            row={row}
            isFeatured={row === featured}
            onPress={() => void pressRow(navigator, row.type)}
            more={isPlan(row.type) ? more(row.type) : undefined}
          />
        ))}
        <View style={styles.restore}>
          <Text style={[textStyles.small, styles.hint]}>{Strings.refreshPurchaseInfo}</Text>
          <Button tone="quiet" text={Strings.refreshPurchase} onPress={restorePurchases} />
        </View>
      </ScrollView>
      {listed && open && (
        <MoreOptions
          navigator={navigator}
          kind={listed}
          title={open.title}
          close={() => setListed(undefined)}
        />
      )}
      {isBusy && <LoadingOverlay styles={styles.veil} />}
    </SceneContainer>
  );
}

const { space, surface } = getTheme();
/**
 * The veil has a `zIndex` of 600 to lie above the open sheet as well.
 */
const styles = StyleSheet.create({
  page: { gap: space.m, padding: space.l, paddingTop: space.s },
  restore: { gap: space.m, marginTop: space.m },
  hint: { textAlign: 'center' },
  veil: { top: 0, bottom: 0, zIndex: 600, backgroundColor: surface.veil },
});

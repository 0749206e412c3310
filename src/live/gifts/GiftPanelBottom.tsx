/*
 * Shows what the member can spend and leads to buying more. The balance is read from the user at
 * each drawing; cans always appear, pearls under conditions. Whatever the caller passes as
 * children sits at the right, next to the buy button, pushed there by a stretching gap.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { readAsOne } from '@/platform/spoken';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Button } from '@/ui/Button';
import { CansLabel } from '@/ui/CansLabel';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

interface GiftPanelBottomProps {
  navigator: Navigator;
  /** Gifts here can also cost pearls. */
  showsPearls?: boolean;
  /**
   * Called on a press, before the purchase opens.
   */
  onBuy?: () => void;
  /** Drawn before the button to buy cans. */
  children?: ReactNode;
}

/** The member's balance, with a button to buy cans. */
export function GiftPanelBottom({ navigator, showsPearls, onBuy, children }: GiftPanelBottomProps) {
  // May be missing, in which case the cans read as 0 and no pearls are shown.
  const me = useUser();
  // Becomes 0 as soon as one condition fails: the caller doesn't ask for pearls, they aren't
  // enabled for the member, or there is no balance. With all met and 1200 pearls it is 1200; a
  // balance of 0 hides the pearls altogether.
  const pearls = (showsPearls && me?.pearlEnabledConfig?.enabled && me.pearl) || 0;
  // The caller's `onBuy` comes first, so it can act before the purchase starts. Nothing waits for
  // `showCoin`, hence the `void`.
  function buy() {
    onBuy?.();
    void new PurchaseController(navigator).showCoin();
  }
  return (
    <View style={styles.bar}>
      <Text style={textStyles.small}>{Strings.angelRadioView_myCoin}</Text>
      <CansLabel cans={commafy(me?.coin ?? 0)} color="#FFD98A" />
      {pearls > 0 && (
        <View
          {...readAsOne}
          aria-label={`${Strings.angelRadioView_myPearl} ${pearls}`}
          style={styles.pearls}
        >
          <Image source={ImageAssets.icon_pearl} style={styles.pearl} />
          <Text style={textStyles.strong}>{commafy(pearls)}</Text>
        </View>
      )}
      <View style={styles.gap} />
      {children}
      <Button tone="plain" text={Strings.angelRadioView_buy} onPress={buy} />
    </View>
  );
}

/**
 * Read once on loading the module, before any drawing needs `styles`.
 */
const { space, surface } = getTheme();
const styles = StyleSheet.create({
  bar: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingStart: space.l,
    borderTopWidth: 1,
    borderTopColor: surface.line,
  },
  pearls: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  pearl: { width: 18, height: 18 },
  gap: { flex: 1 },
});

/*
 * Draws the panel with the way to the next VIP level, a button for topping up, the validity of the
 * present level and a bar. The numbers come ready from `VipInfo` and the sentences from
 * `nextLevelText` and `validityText`. What is decided here is how the highest level looks.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { MaxVipLevel } from '@/ui/badges/vipLevels';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';
import { nextLevelText, validityText } from '../state/vipWords';
import type { VipInfo } from '../VipInfoFetcher';
import { LevelBar } from './LevelBar';

/** How far it is to the next level, and how long this one holds. */
export function VipProgress({ info, navigator }: { info: VipInfo; navigator: Navigator }) {
  // Added to the padding, not to a margin, so that the panel's background also fills the inset
  // while its content stays above it.
  const { bottom } = useSafeAreaInsets();
  // Undefined when there is nothing to tell, as with an unreadable date; the line is then left
  // out.
  const validity = validityText(info);
  // Nothing comes after the highest level, whatever the service says of a next stage.
  const isHighest = info.vipBadgeLevel === MaxVipLevel;
  // At the highest level the parsed numbers don't suit a bar: without a next stage `parseVipInfo`
  // falls back to 1, and a start of 600 with 700 likes gives a progress of 0. So the bar is drawn
  // full and without a text at its end.
  return (
    <View style={[styles.panel, { paddingBottom: space.l + bottom }]}>
      <View style={styles.head}>
        <Text style={[textStyles.strong, styles.heading]}>{nextLevelText(info)}</Text>
        <LinearGradientButton
          text={Strings.vlevelView_topUp}
          action={() => new PurchaseController(navigator).showCoin()}
        />
      </View>
      {validity && <Text style={textStyles.small}>{validity}</Text>}
      <LevelBar
        share={isHighest ? 1 : info.levelProgress}
        colors={GOLD}
        start={commafy(info.currentStage)}
        end={isHighest ? undefined : commafy(info.nextStage)}
      />
    </View>
  );
}

const GOLD = ['#F0982E', '#FFE49B'] as const;
const { space, surface, radius } = getTheme();
const styles = StyleSheet.create({
  panel: {
    gap: space.s,
    padding: space.l,
    borderTopStartRadius: radius.xl,
    borderTopEndRadius: radius.xl,
    backgroundColor: surface.high,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  heading: { flex: 1 },
});

/*
 * Opens a dialog in which the member compares three memberships and picks one. `chooseMembership`
 * builds the dialog and gives its layout a press handler, and `Cards` draws one tappable gradient
 * for each entry of `cards()`. A press travels from the card through the dialog's `answer` to
 * `take`, which records the choice and then calls the caller's `choose`. What happens with the
 * chosen plan is left to that caller.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, View } from 'react-native';
import { allUnderWhite } from '@/core/contrast';
import { getTheme } from '@/core/Theme';
import { EventTracker } from '@/core/tracking/EventTracker';
import { UpgradeDialog } from '@/core/tracking/TrackingEvents';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import type { GradientColors } from '@/ui/LinearGradientButton';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { OfferedPlan } from '../state/plans';

interface MembershipCard {
  plan: OfferedPlan;
  colors: GradientColors;
  /**
   * Colour of both texts, which has to be readable on `colors`.
   */
  ink: string;
  title: string;
  line: string;
  /**
   * Without an icon the card shows the `imgIap_sellan` picture instead.
   */
  icon?: 'icon_heart' | 'icon_call';
}

/**
 * A function and not a constant, so the strings and theme colours are read when the dialog is
 * drawn and not once when the module loads. The order here is the order in the row, and `Cards`
 * widens the `premium` entry, so moving that entry would move the wide card away from the middle.
 */
const cards = (): readonly MembershipCard[] => [
  {
    plan: 'match_premium',
    colors: allUnderWhite([getTheme().heart, 'rgb(196,44,110)']),
    ink: 'white',
    title: Strings.matchPremiumTitle,
    line: Strings.overView_fastMatch,
    icon: 'icon_heart',
  },
  {
    plan: 'premium',
    colors: ['rgb(255,186,54)', 'rgb(213,139,24)'],
    ink: getTheme().button.start.ink,
    title: Strings.vip,
    line: Strings.overView_luxury,
  },
  {
    plan: 'star_premium',
    colors: allUnderWhite([getTheme().olGreen, 'rgb(20,147,108)']),
    ink: 'white',
    title: Strings.starPremiumTitle,
    line: Strings.overView_choice,
    icon: 'icon_call',
  },
];

/** Lets the member compare the three memberships. */
export function chooseMembership(navigator: Navigator, choose: (plan: OfferedPlan) => void): void {
  EventTracker.trackEvent(UpgradeDialog.Show);
  // The selection is recorded before `choose` runs, so it is counted even when the member abandons
  // the purchase that follows.
  const take = (plan: OfferedPlan) => {
    EventTracker.trackEvent(UpgradeDialog.Select, { type: plan });
    choose(plan);
  };
  // The single action has no press handler, so it never reaches `take`. Only a pressed card
  // chooses a plan.
  new DialogBuilder(navigator)
    .setDialogName('MoreMembershipInfo')
    .setTitle(Strings.overView_updateMembership)
    .setCancelable(true)
    .setMessageLayout(({ answer }) => <Cards onPress={(plan) => answer(() => take(plan))} />)
    .addSingleAction({ text: Strings.overView_confirmCTA, buttonName: 'OK', tone: 'quiet' })
    .show();
}

const Cards = ({ onPress }: { onPress: (plan: OfferedPlan) => void }) => (
  <View style={styles.content}>
    <Text style={[textStyles.body, styles.text]}>{Strings.overView_introduce}</Text>
    <View style={styles.cards}>
      {cards().map(({ plan, colors, ink, title, line, icon }) => (
        <Tappable
          key={plan}
          aria-label={`${title}, ${line}`}
          onPress={() => onPress(plan)}
          style={[styles.card, plan === 'premium' && styles.middle]}
        >
          <LinearGradient colors={colors} style={styles.ground}>
            {icon ? (
              <Icon name={icon} size={32} />
            ) : (
              <Image source={ImageAssets.imgIap_sellan} style={styles.picture} />
            )}
            <Text style={[textStyles.small, styles.title, { color: ink }]}>{title}</Text>
            <Text style={[textStyles.caption, styles.line, { color: ink }]}>{line}</Text>
          </LinearGradient>
        </Tappable>
      ))}
    </View>
  </View>
);

const { space, radius } = getTheme();
/**
 * The widths fill the row exactly: 30% + 34% + 30% for the cards and twice 3% for the gaps make
 * 100%. Widening a card or a gap means taking the same share from another.
 */
const styles = StyleSheet.create({
  content: { gap: space.l, padding: space.l },
  text: { textAlign: 'center' },
  cards: { flexDirection: 'row', gap: '3%' },
  card: { width: '30%' },
  middle: { width: '34%' },
  ground: {
    flex: 1,
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    padding: space.xs,
    borderRadius: radius.m,
  },
  picture: { width: 48, height: 48 },
  title: { fontWeight: '700', textAlign: 'center' },
  line: { textAlign: 'center' },
});

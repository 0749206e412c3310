/*
 * Draws a sale as a tappable banner in two bands: description, title and tag above, the caller's
 * children below. Texts and colours come from the sale on the signed-in user, with theme colours
 * where the service gives none. A tap reports to the host, checks whether the free trial is used
 * up, and then opens the paywall, at once or after an alert. If the sale asks for it, the whole
 * banner pulses.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { underWhite } from '@/core/contrast';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import { Loop } from '@/platform/loop';
import type { Navigator } from '@/platform/navigator/types';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { PurchaseController } from '../PurchaseController';
import { isTrialUsed } from '../products';

export interface SaleBannerProps {
  /** The membership that is on sale. */
  type: 'star_premium' | 'match_premium';
  navigator: Navigator;
  buttonClickEvent: () => void;
  /**
   * Shown beside the title; a missing or empty tag leaves no gap.
   */
  tag?: string;
  children: ReactNode;
}

/**
 * Kept outside the component, so that a banner rendered anew each second hands the loop the same
 * objects.
 */
const still = { scale: 1 };
const grown = { scale: 1.02 };
const PULSE_MS = 500;

/** A sale of one membership, with the service's text and colours. It opens the paywall. */
export function SaleBanner({ type, navigator, buttonClickEvent, tag, children }: SaleBannerProps) {
  const user = useUser();
  // Stands after the hook, whose call must not depend on whether there is a user.
  if (!user) return null;
  const { star, match, animatable } = user.limitedSellConfig ?? {};
  // Each membership has its own texts and colours in the sale. If they are missing, the fields are
  // undefined: the texts stay empty and the theme's colours apply.
  const { title, desc, top_color, bottom_color } = (type === 'star_premium' ? star : match) ?? {};
  // `||` also replaces an empty colour, which `??` would let through. The result lies under white
  // text and is used again for the tag's letters on white.
  const top = underWhite(top_color || solid.violet);

  const open = async () => {
    // Comes before the wait, so the host hears of the tap whatever the trial check brings.
    buttonClickEvent();
    const show = () => new PurchaseController(navigator).showIntro(type);
    // Whoever still has the trial goes straight to the paywall. Others first read that it is used
    // up, and the alert's button then opens the same paywall.
    if (!(await isTrialUsed(type))) return show();
    alert(Strings.limitedTimer_isRedeemedTitle, Strings.limitedTimer_isRedeemedDesc, [
      { text: Strings.ok, onPress: show },
    ]);
  };

  const banner = (
    <Tappable onPress={open} style={styles.banner}>
      <View style={[styles.top, { backgroundColor: top }]}>
        <Text style={[textStyles.small, styles.text]}>{desc}</Text>
        <View style={styles.title}>
          <Text style={[textStyles.title, styles.text]}>{title}</Text>
          {Boolean(tag) && (
            <Text style={[textStyles.caption, styles.tag, { color: top }]}>{tag}</Text>
          )}
        </View>
      </View>
      <View style={[styles.bottom, { backgroundColor: underWhite(bottom_color || solid.blue) }]}>
        {children}
      </View>
    </Tappable>
  );
  // Both branches use the same outer style, so the margins do not depend on the animation. The
  // pulse goes between full size and 1.02 times that, with 500 ms given to the loop.
  if (!animatable) return <View style={styles.place}>{banner}</View>;
  return (
    <Loop from={still} to={grown} ms={PULSE_MS} swings style={styles.place}>
      {banner}
    </Loop>
  );
}

/**
 * `solid` and `styles` are read only during a render, when the module has finished loading, so
 * they may stand below the component.
 */
const { space, radius, solid } = getTheme();
const styles = StyleSheet.create({
  place: { marginHorizontal: space.l },
  banner: { overflow: 'hidden', borderWidth: 1, borderColor: 'white', borderRadius: radius.l },
  top: { paddingHorizontal: space.m, paddingVertical: space.xs },
  title: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  text: { textAlign: 'center', color: 'white' },
  tag: {
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.round,
    fontWeight: '700',
    backgroundColor: 'white',
  },
  bottom: {
    minHeight: 32,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.m,
  },
});

/*
 * Offers a share button and a button for the pearl gacha page, with a bubble naming the share
 * reward in front while pearls is set. After ten seconds the bubble's time is up: the session is
 * marked and the parent is told to drop the reward.
 */
import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface SideListProps {
  navigator: Navigator;
  share: () => void;
  /** The reward for sharing, while it is announced. */
  pearls?: number;
  forgetPearls: () => void;
}

const HINT_MS = 10_000;

/** Ways to earn and to play for pearls. */
export function SideList({ navigator, share, pearls, forgetPearls }: SideListProps) {
  useScreenTracking('SideListView');
  // Compared with undefined, so a reward of 0 would still be announced.
  const isHinting = pearls !== undefined;
  // An effect event sees the latest forgetPearls without being a dependency, so a new function
  // from the parent doesn't restart the ten seconds.
  const endHint = useEffectEvent(() => {
    // Marked before forgetPearls, so a render caused by that call already finds the flag that
    // MatchStage checks.
    session.didShowShareLinkHint = true;
    forgetPearls();
  });
  // Depends on the boolean, so a change from 5 to 10 pearls keeps the running timer. Unmounting
  // earlier clears it and leaves the session unmarked, so the hint can appear again.
  useEffect(() => {
    if (!isHinting) return;
    const timer = setTimeout(endHint, HINT_MS);
    return () => clearTimeout(timer);
  }, [isHinting]);

  const openGacha = () =>
    navigator.push({
      screen: 'views.BrowserView',
      title: Strings.discover_pearlGacha,
      passProps: { url: settings.PEARL_GACHA_URL },
    });
  return (
    <View style={styles.row}>
      {isHinting && (
        <View style={styles.bubble}>
          <Text style={[textStyles.small, styles.text]}>
            {Strings.formatString(Strings.matchShare_getPearls_title, pearls)}
          </Text>
        </View>
      )}
      <Tappable aria-label={Strings.matchShareTitle} onPress={share} style={styles.button}>
        <Image source={ImageAssets.icon_partyView_share} style={styles.share} />
      </Tappable>
      <Tappable aria-label={Strings.overviewPearl} onPress={openGacha} style={styles.button}>
        <Image source={ImageAssets.pearl_gacha_badge} style={styles.badge} />
      </Tappable>
    </View>
  );
}

const { space, radius, touch } = getTheme();
/**
 * The automatic start margin pushes the group to the end of the parent's row, and the negative end
 * margin lets its last button reach into that row's padding. Row and bubble may shrink, so a long
 * hint wraps.
 */
const styles = StyleSheet.create({
  row: {
    flexShrink: 1,
    marginStart: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginEnd: -space.s,
  },
  bubble: {
    flexShrink: 1,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: '#FFF4E8',
  },
  text: { color: '#2A1016' },
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  share: { width: 28, height: 28 },
  badge: { width: 40, height: 40 },
});

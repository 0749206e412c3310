/*
 * Shows a banner that goes through the benefits of the premium membership and leads to its
 * introduction. The pages come from the user's `vipIntroV2Config`, a turn counter driven by
 * `useTurns` selects the current one, and each new turn plays the entrance again. Members who
 * already have premium, and configurations without pages, get no banner.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { IAPCellBtn, PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useTurns } from '@/core/useTurns';
import { useUser } from '@/core/useUser';
import { movementWanted } from '@/platform/movement';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Entering, type Entrance } from '@/ui/dialogs/Entrance';
import { Icon } from '@/ui/Icon';
import { isGlyph } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useOwnPage } from '../state/OwnPage';

const TURN_MS = 3000;
/**
 * Each page fades in over the theme's calm duration.
 */
const coming: Entrance = { animate: { opacity: 0 }, duration: getTheme().motion.calm };

/** Shows members without the membership its benefits in turn. */
export function PremiumIntroBanner() {
  const { navigator, buttonClickEvent } = useOwnPage();
  // The empty object lets the fields be taken apart without a user; both are then undefined.
  const { membership, vipIntroV2Config } = useUser() ?? {};
  // Keeps the pages of the first render, so a refresh of the user can't swap the list while the
  // counter is running. The button text is still read from the current configuration.
  const [pages] = useState(vipIntroV2Config?.intro_pager ?? []);
  const [turn, setTurn] = useState(0);
  // An interval is passed only if there is something to turn to and movement is wanted. With a
  // single page or reduced movement it is undefined.
  useTurns(setTurn, pages.length > 1 && movementWanted() ? TURN_MS : undefined);
  // The remainder wraps the counter: with 3 pages, turn 4 shows index 1. With no pages the index
  // is NaN, which finds nothing, so `page` is undefined and the next check ends the render.
  const page = pages[turn % pages.length];
  // Comes after the hooks, which must run on each render even if nothing is drawn.
  if (membership?.is_premium || !page) return null;

  const open = () => {
    buttonClickEvent(IAPCellBtn.Click);
    void new PurchaseController(navigator).showIntro('premium', {
      introBtnEvent: {
        btnName: PurchaseIntroBtn.SettingsBannerBuy,
        btnFeature: PurchaseIntroFeature.GeneralUpgrade,
      },
    });
  };
  // `key={turn}` mounts the page anew on each turn; without it React would update the texts in
  // place and the entrance would not play again. In the circle an image takes precedence, then a
  // known glyph, and with neither the circle stays empty. Empty colours fall back too, because
  // `||` also catches empty strings.
  return (
    <Tappable onPress={open} style={styles.banner}>
      <Entering key={turn} entrance={coming} style={styles.page}>
        <View style={[styles.circle, { backgroundColor: page.background_color || 'white' }]}>
          {page.icon_image ? (
            <Image source={{ uri: page.icon_image }} style={styles.icon} />
          ) : (
            isGlyph(page.icon_font) && (
              <Icon name={page.icon_font} size={28} color={page.icon_color || surface.ground} />
            )
          )}
        </View>
        <View style={styles.words}>
          <Text numberOfLines={1} style={textStyles.strong}>
            {page.title}
          </Text>
          <Text numberOfLines={2} style={textStyles.small}>
            {page.desc}
          </Text>
        </View>
      </Entering>
      <Text numberOfLines={1} style={[textStyles.small, styles.button]}>
        {vipIntroV2Config?.entry_cta || 'VIP'}
      </Text>
    </Tappable>
  );
}

const { surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  banner: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  page: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.m },
  circle: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  icon: { width: 36, height: 36 },
  words: { flex: 1, alignItems: 'flex-start' },
  button: {
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.l,
    backgroundColor: surface.fill,
    color: 'white',
    fontWeight: '700',
  },
});

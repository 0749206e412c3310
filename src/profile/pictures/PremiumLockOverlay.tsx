/*
 * Lays a dark, half-transparent cover with a premium offer over its parent. Title, text and pill
 * form a single touch target, and a press reports the click before it opens the purchase intro. It
 * keeps no state and doesn't look at the membership itself, so the parent alone decides when it
 * shows.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme, hh } from '@/core/Theme';
import {
  PremiumLockBtn,
  PurchaseIntroBtn,
  PurchaseIntroFeature,
} from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface PremiumLockOverlayProps {
  navigator: Navigator;
  /**
   * Comes from the screen that shows the cover, so the click is reported through that screen's own
   * tracking.
   */
  buttonClickEvent: (name: string) => void;
}

/** Covers a profile that needs premium. The parent removes it once the member has premium. */
export function PremiumLockOverlay({ navigator, buttonClickEvent }: PremiumLockOverlayProps) {
  function offer() {
    buttonClickEvent(PremiumLockBtn.Unlock);
    void new PurchaseController(navigator).showIntro('premium', {
      introBtnEvent: {
        btnName: PurchaseIntroBtn.WinkInboxProfileBuy,
        btnFeature: PurchaseIntroFeature.Wink,
      },
      initIntroIndex: 'SeeFriendPic',
    });
  }
  return (
    <View style={styles.cover}>
      <Tappable onPress={offer} style={styles.offer}>
        <Text style={[textStyles.large, styles.text]}>{Strings.premiumLock_title}</Text>
        <Text style={[textStyles.body, styles.text]}>{Strings.premiumLock_desc}</Text>
        <View style={styles.pill}>
          <Text style={textStyles.strong}>{Strings.premiumLock_ctaHint}</Text>
        </View>
      </Tappable>
    </View>
  );
}

const { space, radius } = getTheme();
/**
 * `cover` fills the parent, so touches beside the offer land on it and don't reach the content
 * below. The offer starts a sixth of the screen height down: 140 on a screen 840 high.
 */
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    paddingTop: hh / 6,
    paddingHorizontal: space.xl,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  offer: { alignItems: 'center', gap: space.m },
  text: { textAlign: 'center', color: 'white' },
  pill: {
    minHeight: 48,
    justifyContent: 'center',
    marginTop: space.s,
    paddingHorizontal: space.xxl,
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: radius.xl,
  },
});

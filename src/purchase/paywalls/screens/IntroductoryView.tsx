/*
 * Draws a paywall for one plan with a reduced first payment. The look, texts and offer are chosen
 * once from the session's user, and the prices come from the item that was handed in. A press on
 * the main button is tracked and then goes through the shared paywall hook, which starts the
 * purchase unless one is running. Closing by hand and leaving after a purchase run the same
 * function, so the activity event and the dismiss callback follow in both cases.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { getTheme, hh, ww } from '@/core/Theme';
import { PurchaseIntroBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { isAndroid } from '@/platform/os';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';
import { PaywallTracker } from '../../state/PaywallTracker';
import { percentSaved } from '../../state/prices';
import { sourceOf } from '../../state/records';
import { IntroductoryOfferTimer } from '../components/IntroductoryOfferTimer';
import { introductoryLook } from '../components/introductoryLook';
import { PaywallPage } from '../components/PaywallPage';
import { Privileges } from '../components/Privileges';
import { SmallPrint } from '../components/SmallPrint';
import { usePaywall } from '../state/usePaywall';

/** The discount on the first month, while the member's offer runs. */
export default function IntroductoryView(props: ScreenProps<'views.IntroductoryView'>) {
  const { navigator, item, purchase, dismiss, introBtnEvent } = props;
  const { buttonClickEvent, introPageEvent } = useScreenTracking('IntroductoryView', { item });
  // The initialiser runs once per mount. The paywall hook refreshes the user while the page is
  // open, and a choice made on each render could then swap texts and colours under the member's
  // eyes.
  const [look] = useState(() => introductoryLook(session.user));
  const { offer, texts, isNewbie, priceColour } = look;

  // An effect event reads the props of the latest render, so the mount effect below can use them
  // without naming them as dependencies. Names absent from the source are tracked as empty
  // strings.
  const appeared = useEffectEvent(() => {
    const source = sourceOf('intro_premium', introBtnEvent);
    PaywallTracker.paywallViewed('intro_premium', source);
    introPageEvent(source.btnName ?? '', source.btnFeature ?? '');
  });
  // The empty list ties the report to the mount: later renders do not count as new views.
  useEffect(() => appeared(), []);

  // The event goes out before the navigator closes the screen, and dismiss comes last. Listeners
  // therefore hear of the end while the screen has not yet been asked to close.
  function close() {
    EventBus.emit('ActivityEnded', 'end_vipintropopup');
    navigator.close();
    dismiss();
  }
  // Handing over close replaces the hook's default, which is navigator.close alone. Without it a
  // purchase would close the page but skip the event and dismiss.
  const { isBusy, buy, openTerms } = usePaywall({ navigator, purchase, leave: close });

  const { formatString } = Strings;
  // Where the item has no introductory price, the full price stands in for it. The two are then
  // equal, and the struck-out original price below is left out.
  const { total, introductoryPrice = total } = item;
  // Compares the usual monthly price with the store's introductory one. Without the latter both
  // arguments are the same. A result of 0 hides the "% Off" line; Boolean() is needed there
  // because a bare 0 inside a View is an error in React Native.
  const saved = percentSaved(item.perMonth, item.product.introductoryPrice?.price ?? item.perMonth);
  return (
    <PaywallPage
      close={close}
      isBusy={isBusy}
      backdrop={<Image source={look.background} style={styles.background} />}
      foot={
        <>
          <IntroductoryOfferTimer
            config={offer}
            textStyle={isNewbie ? styles.newbieTime : undefined}
          />
          <LinearGradientButton
            text={texts.cta ?? Strings.buy}
            colors={look.buttonColours}
            action={() => {
              // Tracking comes before the busy check inside buy, so a press that buy ignores is
              // still counted. No payment button is passed on, so purchase gets undefined as its
              // second argument.
              buttonClickEvent(PurchaseIntroBtn.Purchase);
              buy(item);
            }}
          />
          {Boolean(texts.iap_hint) && (
            <Text style={[textStyles.caption, styles.text]}>
              {formatString(texts.iap_hint, total)}
            </Text>
          )}
        </>
      }
    >
      <View style={styles.head}>
        <LinearGradient
          colors={look.titleColours}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[styles.title, isNewbie && styles.tilted]}
        >
          <Text role="heading" style={textStyles.title}>
            {texts.title}
          </Text>
        </LinearGradient>
        {isNewbie ? (
          Boolean(saved) && <Text style={textStyles.display}>{`${saved}% Off`}</Text>
        ) : (
          <>
            <Text style={[textStyles.large, styles.text]}>{texts.item_name}</Text>
            {Boolean(texts.original_price) && introductoryPrice !== total && (
              <Text style={[textStyles.body, styles.past]}>
                {formatString(texts.original_price, total)}
              </Text>
            )}
          </>
        )}
        <Text style={[textStyles.strong, styles.text, { color: priceColour }]}>
          {`${texts.price_hint ?? ''} `}
          <Text style={[textStyles.display, { color: priceColour }]}>
            {formatString(texts.price ?? '{0}', introductoryPrice)}
          </Text>
        </Text>
      </View>
      <Privileges lines={texts.privilege ?? []} isNewbie={isNewbie} />
      <SmallPrint
        isPlan
        renewal={isAndroid ? Strings.renewableIntroductoryDescAndroid : ''}
        goTerms={openTerms}
      />
    </PaywallPage>
  );
}

/**
 * Theme and window size are read once, when the module loads, and the styles below keep those
 * values.
 */
const { radius, space } = getTheme();
/** Moves the picture up on low screens: its ornament must stay above the text. */
const LIFT = Math.min(80, Math.max(0, (780 - hh) / 2));
/**
 * On a screen 700 high LIFT is (780 - 700) / 2 = 40; from 780 up it is 0, and from 620 down it
 * stays at 80. The picture keeps its 375 by 812 proportions at full width. The head subtracts the
 * same LIFT from its padding, so text and picture move together: at a width of 375 it starts at
 * 187.5 - 40 = 147.5.
 */
const styles = StyleSheet.create({
  background: { position: 'absolute', top: -LIFT, start: 0, width: ww, height: (ww * 812) / 375 },
  head: { alignItems: 'center', gap: space.s, paddingTop: ww / 2 - LIFT },
  title: { paddingHorizontal: space.l, paddingVertical: space.xs, borderRadius: radius.round },
  tilted: { transform: [{ rotate: '-2deg' }] },
  text: { textAlign: 'center' },
  past: { textDecorationLine: 'line-through' },
  newbieTime: { fontSize: 12, lineHeight: 16, color: '#2BFFE6' },
});

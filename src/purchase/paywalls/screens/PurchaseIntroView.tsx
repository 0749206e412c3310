/*
 * Offers one plan, with its title, picture and price words chosen by kind. Those words depend on
 * the free days the user may still have, and the same item is bought by the main button. One leave
 * function serves the close button, the refusal button on iOS and the end of a purchase. In the
 * onboarding it goes on to authorisation instead of closing the screen.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { AuthHelper } from '@/auth/AuthHelper';
import { isCurrentVeriosnAwesome } from '@/core/session/member';
import { getTheme, isSmallScreen } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useBackAndroid } from '@/core/useBackAndroid';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';
import { LimitedSellTimer } from '../../LimitedSellTimer';
import { freeDaysOf } from '../../state/choosePaywall';
import type { PlanKind } from '../../state/kinds';
import { Benefits } from '../components/Benefits';
import { PaywallPage } from '../components/PaywallPage';
import { planWords } from '../components/planWords';
import { SmallPrint } from '../components/SmallPrint';
import { TierLight } from '../components/TierLight';
import { tiers } from '../components/tiers';
import { usePaywall } from '../state/usePaywall';

/**
 * A single line is drawn as a centred paragraph; two or more become a list with stars.
 */
interface Pitch {
  title: string;
  lines: readonly string[];
}
/**
 * These texts are read from Strings while the module loads. The strings must be loaded before the
 * first import, and loading others later does not change them here.
 */
const premium: Pitch = { title: Strings.vip, lines: [Strings.vipDesc] };
/**
 * Kinds may be absent from this table; they fall back to the pitch above.
 */
const pitches: { readonly [K in PlanKind]?: Pitch } = {
  star_premium: {
    title: Strings.starPremiumTitle,
    lines: [Strings.starPremiumContentProgramDesc1],
  },
  match_premium: {
    title: Strings.matchPremiumTitle,
    lines: [Strings.matchPremiumContentProgramDesc1],
  },
  plus_premium: {
    title: Strings.vip,
    lines: [
      Strings.premiumContentProgramDesc,
      Strings.premiumContentProgramDesc1,
      Strings.premiumContentProgramDesc2,
    ],
  },
};

/** A single plan, mostly with free days. After the onboarding it leads on into the app. */
export default function PurchaseIntroView(props: ScreenProps<'views.PurchaseIntroView'>) {
  const { navigator, item, type, scenario, purchase } = props;
  useScreenTracking('PurchaseIntroView');
  useScreenView('PurchaseIntroView');
  const isOnBoarding = scenario === 'on_boarding';
  // navigator.close is passed as a bare function and called without its object, so it must not
  // depend on "this". The onboarding branch drops the promise, as nobody waits for it.
  const leave = isOnBoarding
    ? () => void new AuthHelper(navigator).determineAuthorized()
    : navigator.close;
  // The handler for the onboarding is empty: a back press must not run leave and so pass for a
  // refusal.
  useBackAndroid(isOnBoarding ? () => {} : undefined);
  // Because leave is handed over, a purchase during the onboarding also leads on into the app,
  // where the default would just close the screen.
  const { isBusy, buy, openTerms } = usePaywall({ navigator, purchase, leave });
  const user = useUser();
  // Undefined without a user, which hides the timer. The timer also needs a trial text to stand
  // under.
  const hasSale = user?.shouldShowLimitedSell();

  // A missing type and a kind without a pitch both end at premium. The tier lookup below has its
  // own default, since it needs a key.
  const { title, lines } = (type && pitches[type]) ?? premium;
  const { picture, colour } = tiers[type ?? 'premium'];
  // Without a user no free days are promised. With 7 free days and isAwesome set, a monthly plan
  // at $9.99 gives the plan line "1 month, $9.99 / mo" and the trial "7-day free trial". The
  // version check is skipped outside iOS.
  const { plan, trial, price, total, button } = planWords(item, type, {
    freeDays: user ? freeDaysOf(user, item, type) : 0,
    isAwesome: isIOS && isCurrentVeriosnAwesome(),
  });
  // The largest text goes to the trial when there is one, and the price shrinks to body size;
  // without a trial the price is set large instead.
  return (
    <PaywallPage
      close={leave}
      isBusy={isBusy}
      backdrop={<TierLight colour={colour} />}
      foot={
        <>
          <LinearGradientButton text={button} action={() => buy(item)} />
          {isIOS && <Button tone="plain" text={Strings.noThanks} onPress={leave} />}
        </>
      }
    >
      <Image source={picture} style={styles.picture} />
      <Text role="heading" style={[textStyles.large, styles.text]}>
        {title}
      </Text>
      {lines.length > 1 ? (
        <Benefits lines={lines} mark={() => <Icon name="icon_star" size={20} color={colour} />} />
      ) : (
        <Text style={[textStyles.body, styles.text]}>{lines}</Text>
      )}
      <Card style={styles.card}>
        {plan && <Text style={[textStyles.strong, styles.text]}>{plan}</Text>}
        {trial && <Text style={[textStyles.display, styles.text]}>{trial}</Text>}
        {trial && hasSale && <LimitedSellTimer showTimerOnly />}
        <Text style={[trial ? textStyles.body : textStyles.large, styles.text]}>{price}</Text>
        {total && <Text style={[textStyles.strong, styles.text]}>{total}</Text>}
      </Card>
      <View style={styles.space} />
      <SmallPrint isPlan goTerms={openTerms} />
    </PaywallPage>
  );
}

const { space } = getTheme();
const SIZE = isSmallScreen() ? 112 : 144;
/**
 * The empty flexible view takes up the height left over, which pushes the small print down when
 * the content is short.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: SIZE, height: SIZE },
  text: { textAlign: 'center' },
  card: { gap: space.s },
  space: { flex: 1 },
});

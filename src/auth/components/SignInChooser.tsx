/*
 * Lays out the welcome screen: an animated scene with the logo, a slogan, a column of provider
 * buttons and a row of quieter links. The country in the session decides which providers are
 * offered, and the phone login setting decides which links appear and whether the terms are shown.
 * The component starts no sign-in of its own; each press goes to a callback from the props. While
 * loading, the scene is dimmed and a spinner lies over it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isInTW } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { getTheme, isSmallScreen } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Entering, type Entrance } from '@/ui/dialogs/Entrance';
import { ImageAssets } from '@/ui/images';
import { Spinner } from '@/ui/Spinner';
import { centred, textStyles } from '@/ui/textStyles';
import type { SignInKind } from '../state/SignInKind';
import { ProviderButton } from './ProviderButton';
import { Terms } from './Terms';
import { TextLink } from './TextLink';
import { WelcomeScene } from './WelcomeScene';

/**
 * Limits the buttons to kinds that have a callback here. Widening it makes the start table below
 * fail to compile until the new kind has one.
 */
type Offered = Extract<SignInKind, 'Google' | 'Apple' | 'Line' | 'Kakao' | 'Phone'>;

/**
 * The order is the order of the buttons from top to bottom. The undefined in the type makes
 * callers provide for countries that are not listed.
 */
const byCountry: { readonly [country: string]: readonly Offered[] | undefined } = {
  TW: ['Apple', 'Line', 'Google'],
  KR: ['Phone', 'Kakao', 'Apple', 'Google'],
};

/**
 * Apple is dropped on platforms other than iOS. TW gives Apple, Line, Google on iOS but Line,
 * Google on Android; an unlisted or unknown country gives Google and Apple on iOS, and Google
 * alone on Android.
 */
const buttonsFor = (country = ''): readonly Offered[] =>
  (byCountry[country] ?? ['Google', 'Apple']).filter((kind) => kind !== 'Apple' || isIOS);

/** The configuration, which decides about the links, is a moment behind the chooser at the first start. */
const late: Entrance = { animate: { opacity: 0 }, duration: 300, delay: 600 };

interface SignInChooserProps {
  googleSignIn: () => void;
  appleSignIn: () => void;
  lineSignIn: () => void;
  kakaoSignIn: () => void;
  /**
   * Used by the Phone button, which KR offers, and by the extra link shown when isInTW() holds.
   * The phone callback below belongs to a different link.
   */
  phoneSignIn: () => void;
  /** Signs in with a verified phone number. */
  phone: () => void;
  create: () => void;
  login: () => void;
  /**
   * When true, the links lead to phone and login and the terms appear beneath them; when false,
   * they lead to create and login and no terms are shown.
   */
  enablePhoneLogin: boolean;
  loading: boolean;
  /**
   * Its name must stay as it is: the props object itself is handed to Terms as the tracker.
   */
  trackAction: (action: string) => void;
  navigator: Navigator;
}

/** The first thing that a stranger sees. */
export function SignInChooser({ loading, ...props }: SignInChooserProps) {
  const insets = useSafeAreaInsets();
  // Computed once on mounting, so the buttons do not change under the member's finger. A country
  // that is stored in the session later has no effect on a chooser already on screen, so it has to
  // be known before this mounts.
  const [kinds] = useState(() => buttonsFor(session.countryCode));
  // Rebuilt on each render, so a press uses the callbacks of the latest props although the kinds
  // are fixed.
  const start: Record<Offered, () => void> = {
    Google: props.googleSignIn,
    Apple: props.appleSignIn,
    Line: props.lineSignIn,
    Kakao: props.kakaoSignIn,
    Phone: props.phoneSignIn,
  };
  return (
    <LinearGradient
      colors={['#3A1B3F', '#2A1430', '#140C18', getTheme().olNight]}
      locations={[0, 0.3, 0.66, 1]}
      style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}
    >
      <View style={styles.welcome}>
        <WelcomeScene isQuiet={loading} />
        <Image source={ImageAssets.img_login_tw_white} alt="Orlem" style={styles.logo} />
        {loading && (
          <View style={styles.loading}>
            <Spinner size={48} label={Strings.loading} />
          </View>
        )}
      </View>
      <Text role="heading" style={[textStyles.display, styles.slogan]}>
        {Strings.registerView_logoSlogan}
      </Text>
      <View style={styles.buttons}>
        {kinds.map((kind) => (
          <ProviderButton key={kind} kind={kind} onPress={() => start[kind]()} />
        ))}
      </View>
      <Entering entrance={late} settles>
        <Links {...props} />
        {props.enablePhoneLogin && (
          <Terms
            words={[Strings.approveTerms1, Strings.approveTerms2, Strings.approveTerms3]}
            navigator={props.navigator}
            tracker={props}
          />
        )}
      </Entering>
    </LinearGradient>
  );
}

type LinksProps = Omit<SignInChooserProps, 'loading'>;

/**
 * Shows two links with a bar between them, and a third with its own bar when isInTW() holds. The
 * row may wrap, so longer translations move to another line.
 */
const Links = ({ enablePhoneLogin, phone, create, login, phoneSignIn }: LinksProps) => (
  <View style={styles.links}>
    {enablePhoneLogin ? (
      <>
        <TextLink text={Strings.registerView_phoneLogin} onPress={phone} />
        <View style={styles.bar} />
        <TextLink text={Strings.registerView_otherRegisterOrLogin} onPress={login} />
      </>
    ) : (
      <>
        <TextLink text={Strings.registerView_register} onPress={create} />
        <View style={styles.bar} />
        <TextLink text={Strings.loginHintMailSec} onPress={login} />
      </>
    )}
    {isInTW() && (
      <>
        <View style={styles.bar} />
        <TextLink text={Strings.loginHintPhoneSec} onPress={phoneSignIn} />
      </>
    )}
  </View>
);

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1 },
  welcome: { flex: 1, alignItems: 'center', paddingTop: 76, marginBottom: space.s },
  logo: { position: 'absolute', top: space.xl, width: 122, height: 45 },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  slogan: {
    alignSelf: 'center',
    maxWidth: 320,
    marginBottom: isSmallScreen() ? space.l : space.xl,
    ...centred,
  },
  buttons: { gap: space.m, paddingHorizontal: space.xl },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: space.s,
  },
  bar: { width: 1, height: 14, backgroundColor: surface.line },
});

/*
 * Draws a rounded button for one way of signing in. The kind selects an entry from a table of
 * texts, images and colours, and the component fills in dark on white where the entry names no
 * colours. It holds no state and leaves the sign-in itself to onPress.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text } from 'react-native';
import { underWhite } from '@/core/contrast';
import { getTheme, hh } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { SignInKind } from '../state/SignInKind';

/**
 * A picture is drawn in its own colours, while a glyph is tinted with the text colour. Either one
 * is placed at the start edge, so an entry uses one or the other.
 */
interface Look {
  text: string;
  picture?: ImageSourcePropType;
  glyph?: GlyphName;
  /** The ground and the text on it; without them dark on white. */
  colors?: readonly [ground: string, text: string];
}

const { surface, space, radius } = getTheme();
const INK = '#1B1620';
/**
 * "as const" keeps this a pair; a plain string array would not fit the type of colors.
 */
const quiet = [surface.fill, 'white'] as const;

/**
 * The Record type demands an entry for every SignInKind, so a new kind does not compile until it
 * has a look here.
 */
const looks: Record<SignInKind, Look> = {
  Google: { text: Strings.googleSignIn, picture: ImageAssets.icon_google },
  Apple: { text: Strings.signInWithApple, picture: ImageAssets.icon_apple },
  Line: {
    text: Strings.lineSignIn,
    picture: ImageAssets.icon_share_line,
    colors: [underWhite('rgb(24, 181, 4)'), 'white'],
  },
  Kakao: {
    text: Strings.kakaoSignIn,
    picture: ImageAssets.icon_kakao,
    colors: ['rgb(251, 229, 0)', INK],
  },
  Phone: { text: Strings.phoneSignIn, glyph: 'icon_call' },
  Mail: { text: Strings.loginHintMailSec, picture: ImageAssets.icon_fill_mail, colors: quiet },
  Signup: { text: Strings.registerView_register, colors: quiet },
};
/** Among all the ways the phone is one of the quiet ones. */
const phoneInList: Look = {
  text: Strings.registerView_phoneLogin,
  picture: ImageAssets.icon_fill_phone,
  colors: quiet,
};

interface ProviderButtonProps {
  kind: SignInKind;
  /** It stands in the list of all the ways. */
  inList?: boolean;
  onPress: () => void;
}

/** One way of signing in, in its provider's colours. */
export function ProviderButton({ kind, inList = false, onPress }: ProviderButtonProps) {
  // inList matters for the phone alone; other kinds look the same in both places.
  const look = inList && kind === 'Phone' ? phoneInList : looks[kind];
  // The default pair applies when colors is absent: Google gets INK on white, Mail gets white on
  // surface.fill.
  const { text, picture, glyph, colors: [ground, color] = ['white', INK] } = look;
  return (
    <Tappable
      aria-label={text}
      onPress={onPress}
      style={[styles.button, { backgroundColor: ground }]}
    >
      {picture && <Image source={picture} style={styles.icon} />}
      {glyph && <Icon name={glyph} size={22} color={color} style={styles.glyph} />}
      <Text numberOfLines={1} adjustsFontSizeToFit style={[textStyles.strong, { color }]}>
        {text}
      </Text>
    </Tappable>
  );
}

/**
 * The height is 44 when hh is at most 568, otherwise 50. The icons are positioned absolutely, so
 * the text stays centred in the button, and the side padding of 52 keeps it clear of them.
 */
const styles = StyleSheet.create({
  button: {
    height: hh <= 568 ? 44 : 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 52,
    borderRadius: radius.round,
  },
  icon: { position: 'absolute', start: space.xl - 4, width: 22, height: 22 },
  glyph: { position: 'absolute', start: space.xl - 4 },
});

/*
 * Offers a member two ways to be verified, by phone or by an identity form, and shows the member's
 * id for copying. Both ways report the click and then push another screen; no result comes back
 * through a callback. The id comes from useFreshUser, and the hint that confirms a copy is drawn
 * beside the scrolling page.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { copyText } from '@/core/copyText';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { AuthenticationBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useFreshUser } from '@/core/useFreshUser';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { SceneContainer } from '@/ui/SceneContainer';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useTell } from '@/ui/useTell';

/** Stands before a feature for verified members: why, and two ways to become one. */
export default function AuthenticationView({ navigator }: ScreenProps<'views.AuthenticationView'>) {
  const { buttonClickEvent } = useScreenTracking('AuthenticationView');
  const { tell, hint } = useTell();
  // They may have been verified since.
  const me = useFreshUser();
  /** Support asks for it. */
  const id = String(me?.id ?? '');
  // Built once because it serves twice, as the visible text and as the start of the accessibility
  // label. While there is no user the id is an empty text, so the line never reads "undefined".
  const idLine = Strings.formatString(Strings.matchVerifyId, id);

  // Enabled without an action, shouldPopView makes OLPhoneView pop itself once the number is
  // bound, which leads back here. As showCancelButton is not passed, that screen has no skip
  // button; its back arrow is the way out.
  function verifyPhone() {
    buttonClickEvent(AuthenticationBtn.PhoneVerify);
    navigator.push({
      screen: 'views.OLPhoneView',
      title: Strings.olPhoneView_navTitle,
      passProps: { shouldPopView: { enabled: true } },
    });
  }
  // The form is a web page opened in the app's browser screen, with its address taken from the
  // settings. Nothing is handed over that would report how the form ended.
  function verifyIdentity() {
    buttonClickEvent(AuthenticationBtn.IdentityVerify);
    navigator.push({
      screen: 'views.BrowserView',
      passProps: { url: settings.IDENTITY_FORM_URL },
    });
  }

  async function copyId() {
    // The confirmation waits for copyText and appears when it reports success; on a false result
    // the member is told nothing.
    if (await copyText(id)) tell(Strings.forumDetailView_copyTextDone, 'icon_check');
  }

  // The page style grows to the full height and centres its content, so a short page sits in the
  // middle and a taller one scrolls. The hint stays outside the ScrollView so that it does not
  // scroll away.
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <Image source={ImageAssets.img_verify_call} style={styles.picture} />
        <View style={styles.texts}>
          <Text role="heading" style={[textStyles.title, styles.text]}>
            {Strings.matchVerifyDesc}
          </Text>
          <Text style={[textStyles.small, styles.text]}>{Strings.matchVerifyChooseOneDesc}</Text>
        </View>
        <View style={styles.ways}>
          <Button
            text={Strings.matchPhoneVerify}
            onPress={verifyPhone}
            style={styles.phone}
            textStyle={styles.dark}
          />
          <Text style={[textStyles.small, styles.text]}>or</Text>
          <Button
            tone="plain"
            text={Strings.matchIdentityVerify}
            onPress={verifyIdentity}
            style={styles.identity}
            textStyle={styles.light}
          />
        </View>
        <Tappable aria-label={`${idLine}, ${Strings.copyLink}`} onPress={copyId} style={styles.id}>
          <Text style={textStyles.small}>{idLine}</Text>
          <Icon name="icon_feeds" size={18} color={text.quiet} />
        </Tappable>
      </ScrollView>
      {hint}
    </SceneContainer>
  );
}

/**
 * text holds the theme's text colours, whereas styles.text below just centres a line.
 */
const { space, radius, text, touch } = getTheme();
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: space.xl, padding: space.xl },
  picture: { width: 266, height: 136, alignSelf: 'center' },
  texts: { gap: space.s },
  text: { textAlign: 'center' },
  ways: { gap: space.m },
  phone: { borderRadius: radius.round, backgroundColor: 'white' },
  identity: { borderWidth: 1, borderColor: text.faint, borderRadius: radius.round },
  dark: { color: 'black' },
  light: { color: 'white' },
  id: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
});

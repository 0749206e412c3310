/*
 * Signs in with the token kept on the device and lists buttons that open the sign-up screens.
 * Signing in starts when the page mounts and fills `session`, which some of the buttons read or
 * change. Its outcome and the callbacks of the opened screens all write to the one `heard` text at
 * the foot of the page, so each message replaces the one before.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import PolicyView from '@/auth/screens/PolicyView';
import { showModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { TokenReader } from '@/core/TokenReader';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { textStyles } from '@/ui/textStyles';
import { GalleryButton } from './GalleryButton';

/** The screens around signing up that few members meet. They belong to the member whose token the device keeps. */
export default function Joining({ navigator }: { navigator: Navigator }) {
  const [heard, setHeard] = useState('');
  const [isPolicyShown, setPolicyShown] = useState(false);
  useEffect(() => {
    void signIn().then(setHeard);
  }, []);

  // The keys serve as button texts. `session.user` is read at the press, not at the render, so the
  // button for leaving the phone sign-in does nothing until a member is stored.
  const open = {
    'Phone binding': () =>
      navigator.push({
        screen: 'views.OLPhoneView',
        title: Strings.olPhoneView_navTitle,
        passProps: {
          shouldPopView: { enabled: true },
          showCancelButton: { action: () => setHeard('Skipped') },
        },
      }),
    'Verification gate': () => navigator.push({ screen: 'views.AuthenticationView' }),
    'Language picker': () =>
      navigator.push({
        screen: 'views.LanguageView',
        passProps: { languages: [3], update: (ids) => setHeard(`Languages ${ids}`) },
      }),
    'Place on the map': () =>
      navigator.push({
        screen: 'views.LocationView',
        passProps: { type: 'first', setPermissionStatus: () => setHeard('Placed') },
        navigatorStyle: { navBarHidden: true },
      }),
    'New password': () =>
      navigator.push({ screen: 'views.ResetPasswordView', title: Strings.forgotPassword }),
    'Leave the phone sign-in': () =>
      session.user &&
      navigator.push({
        screen: 'views.PhoneLoginResetPassword',
        passProps: { user: session.user },
        navigatorStyle: { navBarHidden: true },
      }),
    Interests: () => {
      // Replaces `register_topics` and keeps the rest of the config. It comes before the push so
      // that the topics are in the session when the screen first renders.
      session.config = {
        ...session.config,
        register_topics: { JP: ['猫', '映画', '旅行', '音楽', 'カフェ巡り', 'ゲーム'] },
      };
      navigator.push({
        screen: 'views.SettingInterestView',
        navigatorStyle: { navBarHidden: true },
      });
    },
    'E-mail and password': () => navigator.push({ screen: 'views.ApplyView' }),
    'New terms': () => setPolicyShown(true),
    School: () =>
      showModalDetect(navigator, {
        screen: 'views.SchoolVerifyView',
        navigatorStyle: { navBarHidden: true },
      }),
    'Real person': () =>
      navigator.push({
        screen: 'views.RealPersonVerificationView',
        title: Strings.real_person_verification,
      }),
  };
  // PolicyView is drawn within this page instead of being pushed, and gets the state's setter so
  // that it can take itself away.
  return (
    <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
      {isPolicyShown && <PolicyView navigator={navigator} setShowPolicyView={setPolicyShown} />}
      {Object.entries(open).map(([text, onPress]) => (
        <GalleryButton key={text} text={text} onPress={onPress} />
      ))}
      <Text role="log" style={textStyles.body}>
        {heard}
      </Text>
    </ScrollView>
  );
}

async function signIn() {
  const token = await TokenReader.fetchUseToken();
  const member = token && (await ApiClient.sharedInstance().login({ token }));
  // Covers both a missing token and a login that yields no member. The session and `authData` are
  // left as they were.
  if (!member) return 'Nobody is signed in';
  ApiClient.sharedInstance().authData.token = token;
  session.user = member;
  session.countryCode = 'TW';
  return `Signed in as ${member.name ?? member.id}`;
}

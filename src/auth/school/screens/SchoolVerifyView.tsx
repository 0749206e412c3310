/*
 * Collects a school and an e-mail address, checks that the two fit together and sends them through
 * the API client. The school comes from a second screen, which gets the state setter as a prop and
 * so writes straight into this one. The address is compared with the school only on sending, so
 * the two can be filled in in either order. Success and Skip both close the screen, while a failed
 * check or a rejected request leaves it open with the entries kept.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApiClient } from '@/api/ApiClient';
import { dismissModalDetect } from '@/core/navigation';
import { getTheme, hh } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { AboveKeyboard } from '@/platform/keyboard';
import type { ScreenProps } from '@/platform/navigator/types';
import { BottomButton } from '@/ui/BottomButton';
import { Alerts } from '@/ui/dialogs/Alerts';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { BarButton, BarText } from '@/ui/navbar/BarButton';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { EmailField } from '../../components/EmailField';
import type { School } from '../state/School';
import { isSchoolAddress } from '../state/schools';

/** Offers students free calls for a proof of their school. */
export default function SchoolVerifyView({ navigator }: ScreenProps<'views.SchoolVerifyView'>) {
  useScreenTracking('SchoolVerifyView');
  // Undefined until a school is picked. Until then the row shows its prompt in the quiet colour,
  // and request stops at its first check.
  const [school, setSchool] = useState<School>();
  const [email, setEmail] = useState('');
  const { once } = useOneAtATime();
  const { top } = useSafeAreaInsets();
  const close = () => dismissModalDetect(navigator);

  const chooseSchool = () =>
    navigator.push({
      screen: 'views.SchoolListView',
      title: Strings.userInfo_selectSchool,
      passProps: { setSchool },
    });

  async function request() {
    if (!school) return Alerts.alert(Strings.school_verify_school);
    const { school_domain } = school;
    if (!isSchoolAddress(email, school_domain)) {
      return Alerts.alert(Strings.school_verify_fail, Strings.school_verify_fail_message);
    }
    try {
      const client = ApiClient.sharedInstance();
      const { token } = client.authData;
      await client.toggleSchoolInfo({ token, school_domain, school_email: email });
      // Reached only when the call has resolved, so a rejected request neither closes the screen
      // nor announces a mail.
      close();
      new DialogBuilder(navigator, {
        title: Strings.school_verify_send,
        message: Strings.school_verify_send_message,
        singleAction: { text: Strings.got_it },
      }).show();
    } catch {
      // The error itself is dropped: whatever throws inside the try, closing and the dialog
      // included, ends in this same text.
      Alerts.alert(Strings.school_verify_fail_system, Strings.school_verify_fail_system_message);
    }
  }
  // The bottom button and the keyboard's send key share this handler, so both go through the same
  // once. The void drops the promise, which leaves the callers nothing to wait for.
  const send = () => void once(request);

  // With "handled", a tap on the school row works while the keyboard is open instead of only
  // closing it.
  return (
    <LinearGradient colors={['#1C2B5A', '#10142B', getTheme().olNight]} style={styles.screen}>
      <AboveKeyboard style={[styles.screen, { paddingTop: top }]}>
        <View style={styles.bar}>
          <BarButton label={Strings.skip} onPress={close}>
            <BarText>{Strings.skip}</BarText>
          </BarButton>
        </View>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          <Image source={ImageAssets.verifyEmail} resizeMode="contain" style={styles.picture} />
          <View>
            <Text role="heading" style={[textStyles.large, styles.text]}>
              {Strings.school_verify_title}
            </Text>
            <Text style={[textStyles.strong, styles.text, styles.blue]}>
              {Strings.school_verify_message}
            </Text>
          </View>
          <Image source={ImageAssets.verifyArrowDown} resizeMode="contain" style={styles.arrow} />
          <Tappable
            aria-label={school?.school_name ?? Strings.school_verify_school}
            onPress={chooseSchool}
            style={styles.school}
          >
            <Text numberOfLines={1} style={[textStyles.body, styles.name, !school && styles.empty]}>
              {school?.school_name ?? Strings.school_verify_school}
            </Text>
            <Icon name="icon_down" size={20} color={text.quiet} />
          </Tappable>
          <View style={styles.email}>
            <EmailField
              placeholder="Email"
              value={email}
              onChangeText={setEmail}
              returnKeyType="send"
              onSubmitEditing={send}
            />
          </View>
        </ScrollView>
        <BottomButton text={Strings.continue} action={send} />
      </AboveKeyboard>
    </LinearGradient>
  );
}

/**
 * The component above uses these names too. That works because it first renders after the module
 * has run to its end; code at the top level above this line could not read them.
 */
const { linkBlue, surface, space, radius, text } = getTheme();
/**
 * The pictures scale with hh: at 800 the upper one is 160 by 160, and the arrow is 80 high and 40
 * wide.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { alignItems: 'flex-end', paddingHorizontal: space.s },
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.l,
  },
  picture: { height: hh / 5, aspectRatio: 1 },
  arrow: { height: hh * 0.1, aspectRatio: 0.5 },
  text: { textAlign: 'center' },
  blue: { color: linkBlue },
  school: {
    alignSelf: 'stretch',
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    backgroundColor: surface.fill,
  },
  name: { flex: 1 },
  empty: { color: text.quiet },
  email: { alignSelf: 'stretch' },
});

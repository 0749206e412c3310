/*
 * Offers a registered newcomer one introduction to write, either by typing or by tapping
 * interests, before the session starts properly. The text input and the chips share a single
 * string, so each sees what the other has changed. Pressing done runs finish, which first saves
 * the text and then signs in again with the token already held.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApiClient } from '@/api/ApiClient';
import { getJapanInterests } from '@/core/config/signIn';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { InterestChips } from '@/profile/edit/InterestChips';
import { IntroTextInput } from '@/profile/edit/IntroTextInput';
import { Alerts } from '@/ui/dialogs/Alerts';
import { BarButton, BarText } from '@/ui/navbar/BarButton';
import { textStyles } from '@/ui/textStyles';
import { AuthHelper } from '../../AuthHelper';
import { DuskScene } from '../../components/DuskScene';

/** Newcomers in Japan write a few words about themselves, with their interests within reach. */
export default function SettingInterestView({
  navigator,
}: ScreenProps<'views.SettingInterestView'>) {
  const [intro, setIntro] = useState('');
  // The button is not disabled during the work: once guards against a second run of finish, and
  // isBusy merely lowers the opacity.
  const { isBusy, once } = useOneAtATime();
  const { top } = useSafeAreaInsets();

  async function finish() {
    const client = ApiClient.sharedInstance();
    try {
      // An empty text sends no request, so done also serves to skip this step. Otherwise the same
      // string goes out twice, as the introduction and as the only entry of interest_texts. It is
      // awaited before the sign-in, so that the renewed session can already contain it.
      if (intro) await client.meUpdate({ interest_texts: [intro], intro });
      // Signs in anew, so that the session knows what the newcomer has entered.
      await new AuthHelper(navigator).login(client.authData.token ?? '');
    } catch (error) {
      // Catches a failure of either step. If saving fails the sign-in is not tried, and the text
      // stays in the input for another attempt.
      Alerts.failure(error);
    }
  }

  return (
    <DuskScene>
      <View style={[styles.bar, { paddingTop: top }]}>
        <View style={styles.side} />
        <Text role="heading" style={[textStyles.title, styles.title]}>
          {Strings.uploadAvatarView_intro_title}
        </Text>
        <View style={[styles.side, isBusy && styles.off]}>
          <BarButton label={Strings.done} onPress={() => once(finish)}>
            <BarText style={styles.done}>{Strings.done}</BarText>
          </BarButton>
        </View>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <IntroTextInput autoFocus intro={intro} onIntroChange={setIntro} />
        <InterestChips
          wraps
          interests={getJapanInterests()}
          intro={intro}
          onIntroChange={setIntro}
        />
      </ScrollView>
    </DuskScene>
  );
}

const { olBlue, space } = getTheme();
/**
 * The empty view on the left has the same minimum width as the one around the button, which keeps
 * the title centred as long as the button fits into 72.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  side: { minWidth: 72, alignItems: 'flex-end' },
  title: { flex: 1, textAlign: 'center' },
  off: { opacity: 0.6 },
  done: { color: olBlue, fontWeight: 'bold' },
  page: { gap: space.m, padding: space.l },
});

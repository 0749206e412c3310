import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApiClient } from '@/api/ApiClient';
import { getJapanInterests } from '@/core/config/signIn';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { BarButton, BarText } from '@/ui/navbar/BarButton';
import { Tappable } from '@/ui/Tappable';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { AuthHelper } from '../../AuthHelper';
import { DuskScene } from '../../components/DuskScene';
import { LONGEST_INTRO, withInterest, withoutEmptyLines } from '../state/interestTags';

/** Newcomers in Japan write a few words about themselves, with their interests within reach. */
export default function SettingInterestView({
  navigator,
}: ScreenProps<'views.SettingInterestView'>) {
  const [intro, setIntro] = useState('');
  const { isBusy, once } = useOneAtATime();
  const { top } = useSafeAreaInsets();

  async function finish() {
    const client = ApiClient.sharedInstance();
    const text = withoutEmptyLines(intro);
    try {
      if (text) await client.meUpdate({ interest_texts: [text], intro: text });
      // Signs in anew, so that the session knows what the newcomer has entered.
      await new AuthHelper(navigator).login(client.authData.token ?? '');
    } catch {
      // The words are still there, and so is the button.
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
        <TextField
          label={Strings.uploadAvatarView_intro_title}
          labelHidden
          multiline
          autoFocus
          placeholder={Strings.startEditView_introPlaceHolder}
          value={intro}
          onChangeText={setIntro}
          maxLength={LONGEST_INTRO}
          style={styles.intro}
        />
        <Text style={[styles.count, intro.length === LONGEST_INTRO && styles.full]}>
          {`${intro.length}/${LONGEST_INTRO}`}
        </Text>
        <View style={styles.tags}>
          {getJapanInterests().map((interest) => {
            const longer = withInterest(intro, interest);
            return (
              <Tappable
                key={interest}
                disabled={!longer}
                onPress={() => longer && setIntro(longer)}
                style={styles.tag}
              >
                <Text style={styles.tagText}>{interest}</Text>
              </Tappable>
            );
          })}
        </View>
      </ScrollView>
    </DuskScene>
  );
}

const { olBlue, olRed, space, radius, touch } = getTheme();
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  side: { minWidth: 72, alignItems: 'flex-end' },
  title: { flex: 1, textAlign: 'center' },
  off: { opacity: 0.6 },
  done: { color: olBlue, fontWeight: 'bold' },
  page: { gap: space.m, padding: space.l },
  intro: { minHeight: 140 },
  count: { alignSelf: 'flex-end', fontSize: 12, color: 'white' },
  full: { color: olRed },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  tag: {
    minWidth: touch,
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: radius.round,
  },
  tagText: { fontSize: 14, color: 'white' },
});

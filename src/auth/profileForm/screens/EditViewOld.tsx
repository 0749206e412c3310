/*
 * Draws the sign-up profile as one scrolling page while the entries themselves live in
 * useProfileForm. Each input passes only its own changed field to fill, and the page shows the
 * result when the form's fields come back on the next render. Picture, voice and language are
 * answered on pushed screens, which get callbacks that lead into the same fill. The button at the
 * bottom calls form.submit, which checks the entries and decides on the way on, so nothing is
 * validated here.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { Strings } from '@/i18n/Strings';
import { LONGEST_NAME } from '@/models/lengths';
import type { ScreenProps } from '@/platform/navigator/types';
import { BottomButton } from '@/ui/BottomButton';
import { LateOverlay } from '@/ui/LateOverlay';
import { ListRow } from '@/ui/ListRow';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { useBirthday } from '@/ui/useBirthday';
import { DuskScene } from '../../components/DuskScene';
import { BirthdayField } from '../../onboarding/BirthdayField';
import { GenderTiles } from '../../onboarding/GenderTiles';
import { FormPicture } from '../components/FormPicture';
import { useProfileForm } from '../state/useProfileForm';

/** A newcomer's profile on one page, for members outside the stepwise way of signing up. */
export default function EditViewOld({ navigator, loginFrom }: ScreenProps<'views.EditViewOld'>) {
  useScreenView('EditViewOld');
  const { buttonClickEvent } = useScreenTracking('EditViewOld');
  const form = useProfileForm({ navigator, loginFrom, buttonClickEvent });
  const { fields, fill, rules } = form;
  // Splits in two: ask opens the choice from the birthday row, while picker is drawn at the end of
  // the scene, outside the ScrollView, so that it does not scroll with the page.
  const birthday = useBirthday(fields.birthday, (date) => fill({ birthday: date }));

  // Both versions of the picture are stored as one value, since the check for a missing picture
  // looks at the pair and not at its halves.
  const choosePicture = () =>
    navigator.push({
      screen: 'views.PictureView',
      passProps: { setPicture: (normal, blur) => fill({ pictures: { normal, blur } }) },
      navigatorStyle: { navBarHidden: true },
    });
  const chooseVoice = () =>
    navigator.push({
      screen: 'views.VoiceTypeSelectorView',
      title: Strings.voiceType_page_title,
      passProps: {
        currentTag: fields.voiceType,
        // Stores the whole tag, not just its id: the row shows its text, and profileOf later sends
        // its id.
        saveButtonPressed: (voiceType) => fill({ voiceType }),
      },
    });
  // The pushed screen gets languages and langData as they are at the press; langData is still
  // undefined if the list has not been loaded by then. The row leading here exists only while no
  // language is set, so it goes away once a default arrives or the member has chosen.
  const chooseLanguage = () =>
    navigator.push({
      screen: 'views.LanguageView',
      passProps: {
        selectionType: 'single',
        languages: fields.languages,
        langData: fields.langData,
        update: (languages) => fill({ languages }),
      },
    });

  // Later siblings are drawn over earlier ones, so the picker and the overlay have to stay behind
  // the ScrollView and the button in this order. The button is dimmed but not given disabled, as
  // submit itself tells what is missing.
  return (
    <DuskScene>
      <ScrollView
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
      >
        {!rules.skipAvatar && <FormPicture pictures={fields.pictures} onPress={choosePicture} />}
        <Section title={Strings.name}>
          <TextField
            label={Strings.name}
            labelHidden
            placeholder={Strings.placeholderName}
            value={fields.name}
            onChangeText={(name) => fill({ name })}
            maxLength={LONGEST_NAME}
            autoCorrect={false}
          />
        </Section>
        <Section title={Strings.gender}>
          <GenderTiles gender={fields.gender} onChoose={(gender) => fill({ gender })} />
        </Section>
        <Section title={Strings.birthday}>
          <BirthdayField birthday={fields.birthday} onPress={birthday.ask} />
        </Section>
        <Section title={Strings.voiceType_onboard_editProfile_cell_header}>
          <Choice
            title={Strings.voiceType_filter_modal_voice_title}
            chosen={fields.voiceType?.text}
            onPress={chooseVoice}
          />
        </Section>
        {fields.languages.length === 0 && (
          <Section title={Strings.useLanguage}>
            <Choice title={Strings.selectLanguage} onPress={chooseLanguage} />
          </Section>
        )}
      </ScrollView>
      <BottomButton
        text={rules.enableSignupUploadAvatar ? Strings.uploadAvatarView_next : Strings.done}
        action={form.submit}
        isDim={!form.isReady}
      />
      {birthday.picker}
      {form.isFinishing && <LateOverlay />}
    </DuskScene>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text role="heading" style={textStyles.small}>
      {title}
    </Text>
    {children}
  </View>
);

interface ChoiceProps {
  title: string;
  /**
   * Undefined until there is an answer; the language row passes none, because its section
   * disappears with the first language.
   */
  chosen?: string;
  onPress: () => void;
}

/** Leads to a page of answers. */
const Choice = ({ title, chosen, onPress }: ChoiceProps) => (
  <View style={styles.choice}>
    <ListRow title={title} detail={chosen} onPress={onPress} />
  </View>
);

/**
 * Runs once when the module loads. The components above may refer to styles although it is
 * declared below them, because they read it only when they render.
 */
const { surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l, paddingBottom: space.xxl },
  section: { gap: space.s },
  choice: { borderRadius: radius.m, backgroundColor: surface.fill, overflow: 'hidden' },
});

/*
 * Lays out the profile form and connects each part to the draft. Values are read from the draft's
 * profile and go back through its change functions, so the form itself keeps no copy. Longer edits
 * happen on pushed screens, which get callbacks into the draft and report through them. What the
 * member may edit, such as pictures or a free name field, depends on flags of the current user.
 */
import { StyleSheet, View } from 'react-native';
import { getVoiceTypeTags } from '@/auth/onboarding/VoiceTypeTags';
import { getWantTargetLabelTags } from '@/auth/onboarding/WantTargetLabel';
import { isZHLanguage } from '@/core/session/languages';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { LONGEST_NAME, MOST_PICTURES } from '@/models/lengths';
import type { Navigator } from '@/platform/navigator/types';
import { Group } from '@/ui/Group';
import { ListRow } from '@/ui/ListRow';
import { TextField } from '@/ui/TextField';
import { introOf } from '../state/Profile';
import { useNickname } from '../state/useNickname';
import type { ProfileDraft } from '../state/useProfileDraft';
import { useSchool } from '../state/useSchool';
import { AboutMe } from './AboutMe';
import { BirthdayCell } from './BirthdayCell';
import { PictureGridCell } from './PictureGridCell';
import { SchoolRow } from './SchoolRow';

interface UserInfoProps {
  draft: ProfileDraft;
  /**
   * The date picker belongs to the parent; the birthday cell only asks for it.
   */
  askBirthday: () => void;
  /** Opened by the link in a mail, to verify the school. */
  provesSchool: boolean;
  /**
   * Handed down to the picture grid, which stops the scrolling while a picture is held.
   */
  setScrollEnabled: (isEnabled: boolean) => void;
  navigator: Navigator;
}

/** All editable parts of the profile. */
export function UserInfo({
  draft,
  askBirthday,
  provesSchool,
  setScrollEnabled,
  navigator,
}: UserInfoProps) {
  const me = useUser();
  // Here profile is the edited state, and before supplies the name that was saved.
  const { profile, before, change } = draft;
  const { name, gender, birthday, voice, targetLabel, voiceType } = profile;
  // Called even when the free text field is shown instead of the rename row, because hooks must
  // run in the same order on each render.
  const rename = useNickname({
    name,
    savedName: before.name,
    onChange: (name) => change({ name }),
    navigator,
  });
  // Also runs when the school row is hidden, which is the case outside Chinese, for the same
  // reason.
  const school = useSchool(navigator, provesSchool);
  // The profile stores only the id. The tag supplies the row's text and the selector's current
  // choice, and is undefined when no id matches.
  const voiceTag = getVoiceTypeTags().find(({ id }) => id === voiceType);

  // The pushed screen gets the intro as it is now and keeps its own copy while typing, reporting
  // each change to the draft. The back gesture is off there.
  const editIntro = () =>
    navigator.push({
      screen: 'views.StarEditIntro',
      title: Strings.starEditView_userInfoPersonalIntro,
      passProps: {
        intro: introOf(profile),
        voice,
        onIntroChange: draft.changeIntro,
        onRecordFinished: draft.changeVoice,
      },
      navigatorStyle: { disabledBackGesture: true },
    });
  const chooseVoiceType = () =>
    navigator.push({
      screen: 'views.VoiceTypeSelectorView',
      title: Strings.voiceType_page_title,
      passProps: {
        currentTag: voiceTag,
        // No choice clears the voice type, because undefined is written to the draft.
        saveButtonPressed: (tag) => change({ voiceType: tag?.id }),
      },
    });
  // Unlike the voice type, an empty answer is ignored here and the earlier goal stays.
  const chooseGoal = () =>
    navigator.push({
      screen: 'views.WantTargetView',
      title: Strings.wantTargetFindMatchType,
      passProps: { saveButtonPressed: (goal) => goal && change({ targetLabel: goal.id }) },
    });

  // The picture limit uses ||, so a restriction of 0 falls back to MOST_PICTURES just as a missing
  // one does.
  return (
    <View style={styles.form}>
      {me?.enableUploadProfilePhoto && (
        <PictureGridCell
          draft={draft}
          limit={me.uploadProfilePhotoRestriction || MOST_PICTURES}
          setScrollEnabled={setScrollEnabled}
          navigator={navigator}
        />
      )}
      <View style={styles.groups}>
        {me?.enableNewChangeNickname ? (
          <Group title={Strings.name} hint={Strings.starEditView_changeNameHint}>
            <ListRow title={name ?? ''} onPress={rename} />
          </Group>
        ) : (
          <TextField
            label={Strings.name}
            placeholder={Strings.name}
            value={name}
            onChangeText={(name) => change({ name })}
            maxLength={LONGEST_NAME}
            autoCorrect={false}
          />
        )}
        <AboutMe intro={introOf(profile)} voice={voice} onPress={editIntro} />
        <Group title={Strings.starEditView_userInfoPersonalDetail}>
          <ListRow title={Strings.gender} value={gender ? Strings.male : Strings.female} />
          <BirthdayCell
            birthday={birthday}
            onChange={(birthday) => change({ birthday })}
            ask={askBirthday}
          />
          <ListRow
            title={Strings.voiceType_page_title}
            value={voiceTag?.text}
            onPress={chooseVoiceType}
          />
          <ListRow
            title={Strings.wantTargetFindMatchType}
            value={getWantTargetLabelTags().find(({ id }) => id === targetLabel)?.text}
            onPress={chooseGoal}
          />
          {isZHLanguage() && <SchoolRow school={school} />}
        </Group>
      </View>
    </View>
  );
}

const { space } = getTheme();
/**
 * Only the groups are padded at the sides. The picture grid lies outside them because it brings
 * its own gaps and needs the full width.
 */
const styles = StyleSheet.create({
  form: { gap: space.xl },
  groups: { gap: space.xl, paddingHorizontal: space.l },
});

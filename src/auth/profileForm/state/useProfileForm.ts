/*
 * Holds the newcomer's entries in a store and carries them through check, confirmation,
 * registration and the next screen. submit checks the form and asks for confirmation; then it
 * either calls finish directly or opens the picture screen, which gets back in through sendPost.
 * Both ways end in finish, which reads the store at that moment, so entries made on later screens
 * are included.
 */
import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { getJapanInterests } from '@/core/config/signIn';
import { createStore } from '@/core/createStore';
import { closesItself } from '@/core/navigation';
import { isInJP } from '@/core/session/languages';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { AuthHelper } from '../../AuthHelper';
import { duskBar } from '../../components/dusk';
import type { SignInKind } from '../../state/SignInKind';
import { useRegistration } from '../../state/useRegistration';
import { useSignInReport } from '../../state/useSignInReport';
import { type PictureRules, type ProfileFields, problemsIn, profileOf } from './profileFields';

interface Screen {
  navigator: Navigator;
  loginFrom?: SignInKind;
  buttonClickEvent: (name: string) => void;
}

const empty: ProfileFields = { name: '', languages: [] };

/** A newcomer's entries, and the way on from the form. */
export function useProfileForm({ navigator, loginFrom, buttonClickEvent }: Screen) {
  // The initializer runs once per mount, so the store and the tracker keep their identity across
  // renders.
  const [{ tracker, form }] = useState(() => ({
    tracker: new ScreenTracker('EditView'),
    // The screens that open from here fill in the form as it is then.
    form: createStore(empty),
  }));
  const fields = form.use();
  const { register } = useRegistration(tracker);
  const [isFinishing, setFinishing] = useState(false);
  const rules: PictureRules = useUser() ?? {};
  // Merges into the store's current value and not into the rendered fields. Two calls before the
  // next render therefore both survive, and a callback held by a pushed screen cannot bring back
  // old entries.
  const fill = (changed: Partial<ProfileFields>) => form.set({ ...form.get(), ...changed });

  useSignInReport(loginFrom, buttonClickEvent);

  // A failed request is ignored on purpose of the flow: languages stay empty, problemsIn does not
  // ask for them, and the member can still choose or go on.
  useEffect(() => {
    ApiClient.sharedInstance()
      .fetchLanguagesV2()
      .then(
        (langData) => {
          if (!langData.languages) return;
          const { default_lang_id } = langData;
          // Compares with null because 0 is a usable id: a default of 0 gives [0], while null or
          // undefined leaves the languages as they are.
          const languages = default_lang_id == null ? form.get().languages : [default_lang_id];
          form.set({ ...form.get(), langData, languages });
        },
        () => {},
      );
  }, [form]);

  function isComplete() {
    const problems = problemsIn(form.get(), rules);
    if (problems.length === 0) return true;
    Alerts.alert(Strings.somethingWrong, problems.map((key) => Strings[key]).join('\n'));
    return false;
  }

  async function finish() {
    setFinishing(true);
    // A refused registration takes the overlay away and leaves the entries for another try. After
    // success the overlay is not removed here, as the member is on the way to another screen.
    if (!(await register(profileOf(form.get(), rules)))) return setFinishing(false);
    // With no interests to offer, the extra page is passed over. When it does open, it performs
    // the new sign-in itself, so this branch must not.
    if (rules.enableSignupUploadAvatar && isInJP() && getJapanInterests().length > 0) {
      navigator.push({
        screen: 'views.SettingInterestView',
        ...closesItself,
      });
    } else {
      // Signs in anew, so that the session knows the member by name. The next screen takes the place of these.
      await new AuthHelper(navigator).login(ApiClient.sharedInstance().authData.token ?? '');
    }
  }

  /** For the picture's screen, which asks nothing again. */
  async function sendPost() {
    if (!isComplete()) return;
    tracker.trackAction('EditDone');
    await finish();
  }

  const openPicture = () =>
    navigator.push({
      screen: 'views.AvatarSettingView',
      title: Strings.dialogTempalte_upload_picture,
      passProps: {
        sendPost,
        // Has to come before sendPost, since finish builds the profile from whatever the store
        // holds then.
        setProfilePicture: (profilePictureId) => fill({ profilePictureId }),
      },
      backButtonHidden: true,
      overrideBackPress: true,
      navigatorStyle: { ...duskBar, disabledBackGesture: true },
    });

  function submit() {
    if (!isComplete()) return;
    const hasPictureScreen = rules.enableSignupUploadAvatar;
    // Counts the action once on either way: here when there is no picture screen, otherwise in
    // sendPost. It comes before the dialog, so a cancelled confirmation is tracked as EditDone
    // followed by Cancel.
    if (!hasPictureScreen) tracker.trackAction('EditDone');
    alert(Strings.cantChangeGender, Strings.cantChangeGenderDesc, [
      {
        text: Strings.cancelRegister,
        style: 'cancel',
        onPress: () => tracker.trackAction('Cancel'),
      },
      hasPictureScreen
        ? { text: Strings.confirm, onPress: openPicture }
        : { text: Strings.confirmRegister, onPress: () => void finish() },
    ]);
  }

  return {
    fields,
    fill,
    submit,
    isReady: problemsIn(fields, rules).length === 0,
    isFinishing,
    rules,
  };
}

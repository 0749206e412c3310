/*
 * Keeps a newcomer's place and answers, and carries out what `moveStep` decides. A control calls
 * `answer` to store a field; `move` then checks the step, gathers the facts, stores the next place
 * and starts its tasks. The profile goes out when the picture step is left, later answers are
 * saved singly, and `finish` makes sure of the registration before it signs in.
 */
import { useEffect, useRef, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { createStore } from '@/core/createStore';
import { session } from '@/core/session/state';
import { onlyDateFormat2 } from '@/core/time/dates';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { Alerts } from '@/ui/dialogs/Alerts';
import { AuthHelper } from '../../AuthHelper';
import { languages } from '../../languages/selectableLanguages';
import type { SignInKind } from '../../state/SignInKind';
import { useRegistration } from '../../state/useRegistration';
import { useSignInReport } from '../../state/useSignInReport';
import {
  type Answers,
  type Effect,
  isAnswered,
  moveStep,
  type Place,
  problemAt,
  type Way,
} from './moveStep';

interface Screen {
  navigator: Navigator;
  loginFrom?: SignInKind;
  buttonClickEvent: (name: string) => void;
}

const start: Place = { step: 'name', answers: { name: '' } };

/** A newcomer's way through the questions, and what is done with the answers. */
export function useOnboarding({ navigator, loginFrom, buttonClickEvent }: Screen) {
  // Made in the initializer, so that one tracker and one store last as long as the screen is
  // mounted.
  const [{ tracker, place }] = useState(() => ({
    tracker: new ScreenTracker('EditView'),
    place: createStore(start),
  }));
  // These values are for drawing. The functions below read `place.get()` instead, so that an
  // answer stored just before `move` in the same press is seen.
  const { step, answers } = place.use();
  const [way, setWay] = useState<Way>('on');
  const [isLeaving, setLeaving] = useState(false);
  // A ref changes at once, whereas state would wait for the next render and let a quick second
  // press through.
  const isMoving = useRef(false);
  const { isRegistering, register, ensureRegistered } = useRegistration(tracker);
  const spoken = useSpokenLanguages();

  useSignInReport(loginFrom, buttonClickEvent);

  const answer = (fields: Partial<Answers>) =>
    place.set({ step: place.get().step, answers: { ...place.get().answers, ...fields } });

  // A chosen language goes before the country's. With none chosen and a default of 2 the list is
  // `[2]`; a chosen 0 is kept, as `??` only replaces null and undefined.
  const profile = () => {
    const { name, birthday, gender, language, voiceType, avatar } = place.get().answers;
    const spokenLanguage = language ?? spoken.defaultLanguage;
    return {
      name,
      birthday: onlyDateFormat2(birthday),
      gender,
      languages: spokenLanguage === undefined ? [] : [spokenLanguage],
      voice_type: voiceType ?? (false as const),
      profile_picture_id: avatar?.id,
    };
  };

  /** Saves optional fields without waiting. */
  const save = (fields: Record<string, unknown>) =>
    ApiClient.sharedInstance()
      .meUpdate(fields)
      .catch(() => {});

  // A failed registration takes the overlay away and leaves the member at the last step. After a
  // successful one it stays up during the sign-in.
  async function finish() {
    setLeaving(true);
    if (!(await ensureRegistered(profile()))) return setLeaving(false);
    // Signs in anew, so that the session knows the member by name.
    await new AuthHelper(navigator).login(ApiClient.sharedInstance().authData.token ?? '');
  }

  // The tasks read the store when they run, which is after the new place has been set, so a
  // skipped answer is already gone.
  const run: Record<Effect, () => unknown> = {
    signOut: () => new AuthHelper(navigator).logout(),
    register: () => register(profile()),
    saveGoal: () => save({ target_label: place.get().answers.wantTarget }),
    saveSurvey: () => save({ survey_from: place.get().answers.survey }),
    finish,
  };

  async function move(towards: Way) {
    if (isMoving.current) return;
    // Going back needs no answer. Skipping is checked too, but the steps that offer it have no
    // required answer.
    const problem = towards === 'back' ? undefined : problemAt(place.get());
    if (problem) return Alerts.alert(Strings.somethingWrong, Strings[problem]);

    isMoving.current = true;
    // The lock is set before this wait. A marker that cannot be read counts as missing, so the
    // permissions are asked.
    const marker = await storage.get(Constants.ATT_KEY).catch(() => null);
    const [next, effects] = moveStep(place.get(), towards, {
      defaultLanguage: spoken.defaultLanguage,
      mustVerifyPhone: Boolean(session.user?.needVerified('C')),
      hasAnsweredPermissions: Boolean(marker),
    });
    // Set ahead of the place, so that the question mounting for the new step knows which side to
    // come from.
    setWay(towards);
    place.set(next);
    // Started in order without waiting: the next question appears while the registration is still
    // under way.
    for (const effect of effects) run[effect]();
    isMoving.current = false;
  }

  return {
    step,
    answers,
    way,
    isReady: isAnswered({ step, answers }),
    isBusy: isRegistering || isLeaving,
    languages: spoken.languages,
    answer,
    move,
  };
}

export type Onboarding = ReturnType<typeof useOnboarding>;

/** The languages of the member's country. Where everybody speaks the same one, nobody has to be asked. */
function useSpokenLanguages() {
  const [reply, setReply] = useState<{
    languages?: { lang_id: number; localized_name?: string }[];
    default_lang_id?: number | null;
  }>({});
  // After a failed request the reply stays empty: the built-in languages are offered and the
  // language is asked for.
  useEffect(() => {
    ApiClient.sharedInstance()
      .fetchLanguagesV2()
      .then(setReply, () => {});
  }, []);
  // An empty list also gives way to the built-in one. A default of null becomes undefined, because
  // `moveStep` passes over the language question for any other value.
  return {
    languages: reply.languages?.length ? reply.languages : languages,
    defaultLanguage: reply.default_lang_id ?? undefined,
  };
}

/*
 * Puts the screen together from the current step: bar, progress, the question or slide itself, and
 * the overlays above them. `useOnboarding` holds the place and the answers; the controls write
 * through `answer`, and each way off a step goes through `move`, after which the new step is
 * drawn. Phone and permission steps bring their own views, while the rest share `Question` and
 * `Control`.
 */
import { useState } from 'react';
import { hh } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenEvent } from '@/core/useScreenEvent';
import type { Navigator, ScreenProps } from '@/platform/navigator/types';
import { LateOverlay } from '@/ui/LateOverlay';
import { PercentProgress } from '@/ui/PercentProgress';
import { useBirthday } from '@/ui/useBirthday';
import { DuskScene } from '../../components/DuskScene';
import PermissionView from '../../permissions/PermissionView';
import { useProfilePicture } from '../../pictures/useProfilePicture';
import { Control } from '../components/Control';
import { OnboardingNavbar } from '../components/OnboardingNavbar';
import { OnboardingProgressBar } from '../components/OnboardingProgressBar';
import { PhoneStep } from '../components/PhoneStep';
import { ProfilePreview } from '../components/ProfilePreview';
import { Question } from '../components/Question';
import { Steps } from '../state/Steps';
import { useOnboarding } from '../state/useOnboarding';

const steps = Object.values(Steps);
/** On a lower window the keyboard would cover the name. */
const TALL = 700;

/** Builds a newcomer's profile, one question a screen. */
export default function EditView({ navigator, loginFrom }: ScreenProps<'views.EditView'>) {
  const { buttonClickEvent } = useScreenTracking('EditView');
  const onboarding = useOnboarding({ navigator, loginFrom, buttonClickEvent });
  const { answers, answer, move } = onboarding;
  // The pickers live up here rather than in the question, as their overlays are drawn over the
  // whole screen. They hand their results to `answer`, which changes only the field named.
  const birthday = useBirthday(answers.birthday, (date) => answer({ birthday: date }));
  const picture = useProfilePicture(navigator, (avatar) => answer({ avatar }));
  const hasArrived = useArrival(navigator);
  // What the phone step wants in the bar while it is shown. The value outlasts that step, so `bar`
  // takes it up at `sms` alone; otherwise a later question would get the phone's title and way
  // back.
  const [phone, setPhone] = useState<{ title?: string; back?: () => void }>({});
  // The ids in the state come from the same table, so the fallback serves mainly to rule out
  // undefined for the type checker.
  const step = steps.find(({ id }) => id === onboarding.step) ?? Steps.DisplayName;
  const bar = step.id === 'sms' ? phone : {};

  // The question's key is the step's id, so each question mounts anew and its entrance plays
  // again. The preview has no key and stays mounted from one question to the next as long as both
  // show it.
  function body() {
    switch (step.id) {
      case 'sms':
        return (
          <PhoneStep
            navigator={navigator}
            setNavTitle={(title, back) => setPhone({ title, back })}
            onVerified={() => {
              // This has to come before `move`, which reads the answers from the store. With
              // `hasPhone` set, a later way back passes over the phone step.
              answer({ hasPhone: true });
              void move('on');
            }}
          />
        );
      case 'permission_notification':
      case 'permission_microphone':
      case 'permission_location':
      case 'permission_att':
        return (
          <PermissionView
            navigator={navigator}
            permissionStep={step.id}
            onClickNext={() => move('on')}
          />
        );
      // The preview is large at `name` on a window 800 high, but small at `language`, where a list
      // needs the room, and small everywhere on one 650 high.
      default:
        return (
          <>
            {!['avatar', 'survey'].includes(step.id) && (
              <ProfilePreview answers={answers} isLarge={hh >= TALL && !('showFlatList' in step)} />
            )}
            <Question
              key={step.id}
              isBack={onboarding.way === 'back'}
              isReady={onboarding.isReady && picture.progress === undefined}
              onContinue={() => move('on')}
            >
              <Control
                step={step}
                onboarding={onboarding}
                navigator={navigator}
                buttonClickEvent={buttonClickEvent}
                askBirthday={birthday.ask}
                pickPicture={picture.pick}
                hasArrived={hasArrived}
              />
            </Question>
          </>
        );
    }
  }

  return (
    <DuskScene>
      <OnboardingNavbar
        key={step.id}
        navTitle={bar.title ?? step.navBarTitle}
        canSkipStep={'canSkipStep' in step}
        back={bar.back ?? (() => move('back'))}
        skip={() => move('skip')}
      />
      <OnboardingProgressBar step={step.step} steps={steps.length} />
      {body()}
      {birthday.picker}
      <PercentProgress
        isVisible={picture.progress !== undefined}
        progress={picture.progress ?? 0}
      />
      {onboarding.isBusy && <LateOverlay />}
    </DuskScene>
  );
}

/** Whether the screen has come to rest. */
function useArrival(navigator: Navigator) {
  const [hasArrived, setArrived] = useState(false);
  // Set once and never taken back, so it stays true for all later questions.
  useScreenEvent(navigator, ({ type }) => type === 'didAppear' && setArrived(true));
  return hasArrived;
}

/*
 * Renders the two steps of binding a mobile number and leaves the state, the checks and the
 * requests to usePhoneBinding. The step held by that hook decides which field, button text and
 * button action are shown, and what the back arrow does. Effects pass the title and the bar
 * buttons to the navigator, since both lie outside the rendered tree. A host that passes
 * setNavTitle is told the title as well, and the view then brings no SceneContainer of its own.
 */
import { Fragment, useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { AppHint } from '@/ui/AppHint';
import { BottomButton } from '@/ui/BottomButton';
import { Entering, rising } from '@/ui/dialogs/Entrance';
import { ImageAssets } from '@/ui/images';
import { SceneContainer } from '@/ui/SceneContainer';
import { Tappable } from '@/ui/Tappable';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { CodeBoxes } from './components/CodeBoxes';
import { PhoneViewStep, usePhoneBinding } from './state/usePhoneBinding';

export interface PhoneBindingProps {
  /** The screen closes once the number is bound, or runs the action instead. */
  shouldPopView?: { enabled: boolean; action?: () => void };
  /** Tells a host that has a bar of its own the title, and where its arrow leads while a code is entered. */
  setNavTitle?: (title: string, back?: () => void) => void;
  /** There is a way past the screen. */
  showCancelButton?: { action: () => void };
}

/**
 * As long as the numbers that usePhoneBinding accepts, 09 and eight more digits. The two have to
 * change together, or the field would cut off a valid number.
 */
const LONGEST_NUMBER = 10;

/** Binds a mobile number: the number first, then the code that was sent to it. */
export default function OLPhoneView({
  navigator,
  shouldPopView,
  setNavTitle,
  showCancelButton,
}: PhoneBindingProps & { navigator: Navigator }) {
  useScreenTracking('OLPhoneView');
  // Runs after the success hint has had its time, not at the moment of binding. Without an enabled
  // shouldPopView the screen stays where it is.
  const binding = usePhoneBinding(navigator, () => {
    if (!shouldPopView?.enabled) return;
    // The action replaces the pop, so a caller that also wants the screen gone has to pop it
    // within the action, as leavePhone in AvatarSettingView does.
    if (shouldPopView.action) shouldPopView.action();
    else navigator.pop();
  });
  const { step, phone, code, secondsLeft } = binding;
  const isEnteringCode = step === PhoneViewStep.ENTER_CODE;
  // For the number it is enough that something was typed; enterPhone checks the form on the press
  // and explains a wrong one. The code needs a character in each box.
  const isComplete = isEnteringCode ? code.every(Boolean) : phone !== '';

  // As an effect event it reads the step of the latest render. The back button is handed over
  // once, yet on the code step it returns to the number and on the number step it leaves the
  // screen.
  const goBack = useEffectEvent(() => (isEnteringCode ? binding.backToPhone() : navigator.pop()));
  const tellTitle = useEffectEvent((title: string) => {
    navigator.setTitle(title);
    setNavTitle?.(title, isEnteringCode ? binding.backToPhone : undefined);
  });
  // Depends on the step alone, so a host that passes a new setNavTitle function with each render
  // does not set off the effect again.
  useEffect(() => {
    tellTitle(
      isEnteringCode ? Strings.olPhoneView_navTitle_enterOtp : Strings.olPhoneView_navTitle,
    );
  }, [isEnteringCode]);
  const skip = useEffectEvent(() => showCancelButton?.action());
  // Reduced to a boolean because callers may build the showCancelButton object anew for each
  // render. As a dependency the object itself would set the bar buttons again each time.
  const hasSkip = Boolean(showCancelButton);
  useEffect(() => {
    const back = {
      id: 'back',
      component: 'button.BackButton',
      passProps: { action: () => goBack() },
    } as const;
    const cancel = {
      id: 'cancel',
      component: 'button.CancelButton',
      passProps: { text: Strings.skip, textColor: text.quiet, cancel: () => skip() },
    } as const;
    navigator.setButtons({ leftButtons: [back], rightButtons: hasSkip ? [cancel] : [] });
  }, [navigator, hasSkip]);

  // The newcomers' steps show it on their own ground.
  const Ground = setNavTitle ? Fragment : SceneContainer;
  // The step as key mounts Entering afresh when the step changes, which lets the entrance play
  // again. Taps are handled while the keyboard is up, so resending takes one press, and
  // submitBehavior keeps the keyboard open when enterPhone refuses the number. Resending stays
  // disabled until secondsLeft is 0.
  return (
    <Ground>
      <View style={styles.screen}>
        <Entering key={step} entrance={rising} settles style={styles.screen}>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
            {isEnteringCode ? (
              <>
                <CodeBoxes boxes={code} onChange={binding.setCode} />
                <Tappable
                  aria-disabled={secondsLeft > 0}
                  disabled={secondsLeft > 0}
                  onPress={binding.sendCode}
                  style={styles.resend}
                >
                  <Text style={[textStyles.small, secondsLeft === 0 && styles.ready]}>
                    {`${Strings.olPhoneView_resend} ${timeLeft(secondsLeft)}`}
                  </Text>
                </Tappable>
              </>
            ) : (
              <>
                <TextField
                  label={Strings.olPhoneView_navTitle}
                  labelHidden
                  placeholder="09"
                  value={phone}
                  onChangeText={binding.setPhone}
                  maxLength={LONGEST_NUMBER}
                  inputMode="numeric"
                  autoComplete="tel"
                  autoFocus
                  onSubmitEditing={binding.enterPhone}
                  submitBehavior="submit"
                  style={styles.number}
                />
                <Text style={textStyles.small}>{Strings.olPhoneView_desc}</Text>
              </>
            )}
          </ScrollView>
        </Entering>
        <BottomButton
          text={
            isEnteringCode
              ? Strings.olPhoneView_otpVerify_button
              : Strings.olPhoneView_phoneVerify_button
          }
          action={isEnteringCode ? binding.enterCode : binding.enterPhone}
          disabled={!isComplete}
          isDim={!isComplete}
        />
        {binding.isBound && (
          <AppHint image={ImageAssets.icon_success} hintText={Strings.olPhoneView_hint} />
        )}
      </View>
    </Ground>
  );
}

/** Nothing when the time is over. */
function timeLeft(seconds: number) {
  // 60 and more go through secondFormatter, 59 gives "59s", and 0 gives an empty text, which
  // leaves just the words for resending.
  if (seconds >= 60) return secondFormatter(seconds);
  return seconds > 0 ? `${seconds}s` : '';
}

/**
 * These stand below the component that uses them. That works because its body runs at render time,
 * after the whole module has been evaluated.
 */
const { olBlue, space, text, touch, type } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { gap: space.m, padding: space.l, paddingTop: space.xl },
  number: { minHeight: 64, fontSize: type.large, textAlign: 'center', letterSpacing: 2 },
  resend: { minHeight: touch, alignSelf: 'center', justifyContent: 'center' },
  ready: { color: olBlue },
});

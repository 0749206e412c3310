/*
 * Draws the row of call buttons and derives from the call which appear and which get a handler.
 * Presses go out through the props, except that topping up goes straight to the purchase
 * controller. The last button always has a handler, so there is a way out in every status.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { CallingViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { MuteButton } from '../MuteButton';
import { RoundButton } from '../RoundButton';
import { SpeakerSwitch } from '../SpeakerSwitch';
import { CallStatus } from '../state/CallStatus';
import { type Call, isProCall } from '../state/call';
import type { Cameras } from '../state/useCameras';

export interface ControlsProps {
  call: Call;
  /** Only in a video call. */
  cameras?: Cameras;
  navigator: Navigator;
  hangup: () => void;
  leave: () => void;
  report: () => void;
  buttonClickEvent: (name: string) => void;
}

/** The buttons during a call. */
export function Controls({
  call,
  cameras,
  navigator,
  hangup,
  leave,
  report,
  buttonClickEvent,
}: ControlsProps) {
  const { status, roomCall, terms, hasReported, isEnding } = call;
  // Turns false as soon as the call is ending, even while the status is still `OnCall`, so
  // reporting and the camera lose their handlers at once.
  const isOnCall = status === CallStatus.OnCall && !isEnding;
  // A missing room call or member counts as no host.
  const isWithHost = Boolean(roomCall?.other?.isAngel);
  /** In a paid call neither host nor caller can mute. */
  const mayMute = roomCall && !isWithHost && !terms.isHost;

  // The purchase isn't awaited, so the call goes on meanwhile. The button loses this handler once
  // the member has reported.
  function topUp() {
    buttonClickEvent(CallingViewBtn.PurchaseCans);
    void new PurchaseController(navigator).showCoin('from_calling');
  }
  // A video call has the camera button in place of the speaker switch. The switch also works while
  // the other is busy, when the remaining talk buttons are at rest. The red button hangs up until
  // the status is `End`, and from then on it leaves.
  return (
    <View style={styles.row}>
      {mayMute && <MuteButton isTalking={isOnCall} buttonClickEvent={buttonClickEvent} />}
      {isProCall(call) && isWithHost && (
        <RoundButton
          icon="icon_can"
          label={Strings.callingView_topUp}
          onPress={hasReported ? undefined : topUp}
        />
      )}
      <RoundButton
        icon="icon_report"
        label={Strings.callingView_tpoicReport}
        onPress={isOnCall && !hasReported ? report : undefined}
      />
      {cameras ? (
        <RoundButton
          icon="icon_video"
          label={cameras.label}
          isOn={cameras.isOn}
          onPress={isOnCall ? cameras.turn : undefined}
        />
      ) : (
        <SpeakerSwitch isTalking={isOnCall || status === CallStatus.OtherIsBusy} />
      )}
      <RoundButton
        icon="icon_hand_up"
        label={Strings.callingView_hangup}
        colour={getTheme().olRed}
        onPress={status === CallStatus.End ? leave : hangup}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', paddingHorizontal: getTheme().space.m },
});

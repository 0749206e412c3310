/*
 * Toggles the loudspeaker during a call and carries the choice over to a continued one through
 * session.speackerEnabled. The local state draws the button and is applied when talking begins;
 * each press updates state, session and device together.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { RoundButton } from '@/call/RoundButton';
import { session } from '@/core/session/state';
import { MatchBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { calling } from '@/platform/calling';
import { MatchStatus } from '../state/MatchStatus';

interface SpeakerSwitchProps {
  status: MatchStatus;
  /** Friends go on as loud as they were as strangers. */
  isContinued: boolean;
  buttonClickEvent: (name: string) => void;
}

const { Talking, OtherIsBusy } = MatchStatus;

export function SpeakerSwitch({ status, isContinued, buttonClickEvent }: SpeakerSwitchProps) {
  // A call between strangers starts at the ear, whatever the session holds.
  const [isLoud, setLoud] = useState(isContinued && session.speackerEnabled);
  const isTalking = status === Talking || status === OtherIsBusy;

  // The channel has just been joined, and began at the ear.
  const begin = useEffectEvent(() => isLoud && calling.switchSpeaker(true));
  // Moving between Talking and OtherIsBusy leaves isTalking true, so the speaker is not set again.
  useEffect(() => {
    if (isTalking) begin();
  }, [isTalking]);
  useEffect(
    () => () => {
      // Strangers leave the flag for the call that may follow; a continued call uses it up.
      if (isContinued) session.speackerEnabled = false;
    },
    [isContinued],
  );

  function press() {
    // isLoud keeps its old value until the next render, so the lines below all work from the state
    // before the press.
    setLoud(!isLoud);
    session.speackerEnabled = !isLoud;
    calling.switchSpeaker(!isLoud);
    buttonClickEvent(isLoud ? MatchBtn.SpeakerOff : MatchBtn.SpeakerOn);
  }
  return (
    <RoundButton
      icon="icon_speaker"
      label={Strings.speakerSwitch_speakerStatus}
      isOn={isLoud && isTalking}
      onPress={isTalking ? press : undefined}
    />
  );
}

import { useEffect, useEffectEvent, useState } from 'react';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { calling } from '@/platform/calling';
import { RoundButton } from './RoundButton';

interface SpeakerSwitchProps {
  isTalking: boolean;
  /** Two new friends go on as loud as they were as strangers. */
  isContinued?: boolean;
  /** This call may go on in another one, which has to know. */
  mayContinue?: boolean;
  onSwitch?: (isLoud: boolean) => void;
  /** Where there is no channel. */
  turn?: (isLoud: boolean) => unknown;
}

/** Brings the voice from the ear to the loudspeaker, and back. */
export function SpeakerSwitch({
  isTalking,
  isContinued = false,
  mayContinue = false,
  onSwitch,
  turn = calling.switchSpeaker,
}: SpeakerSwitchProps) {
  const [isLoud, setLoud] = useState(isContinued && session.speackerEnabled);

  // The channel has just been joined, and began at the ear.
  const begin = useEffectEvent(() => isLoud && turn(true));
  useEffect(() => {
    if (isTalking) begin();
  }, [isTalking]);
  useEffect(
    () => () => {
      if (!mayContinue) session.speackerEnabled = false;
    },
    [mayContinue],
  );

  function press() {
    setLoud(!isLoud);
    session.speackerEnabled = !isLoud;
    turn(!isLoud);
    onSwitch?.(!isLoud);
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

import { useEffect, useEffectEvent, useState } from 'react';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { calling } from '@/platform/calling';
import { RoundButton } from './RoundButton';

interface SpeakerSwitchProps {
  isTalking: boolean;
  /** New friends keep the setting of their first talk. */
  isContinued?: boolean;
  /** The next call may need this one's setting. */
  mayContinue?: boolean;
  onSwitch?: (isLoud: boolean) => void;
  /** Replaces the channel's switch. */
  turn?: (isLoud: boolean) => unknown;
}

/** Switches between earpiece and loudspeaker. */
export function SpeakerSwitch({
  isTalking,
  isContinued = false,
  mayContinue = false,
  onSwitch,
  turn = calling.switchSpeaker,
}: SpeakerSwitchProps) {
  const [isLoud, setLoud] = useState(isContinued && session.speackerEnabled);

  // A newly joined channel begins at the earpiece.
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

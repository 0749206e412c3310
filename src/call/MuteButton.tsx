/*
 * Draws the microphone switch from the shared `ownMute` state, which is written both by a press
 * and by the phone's own mute control. A press also hands the new value to the native side, so
 * that the two agree. Outside a talk the button rests.
 */
import { useEffect } from 'react';
import { NativeBridge } from '@/core/NativeBridge';
import { MuteBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { ownMute } from '@/media/calling/ownMute';
import { RoundButton } from './RoundButton';

interface MuteButtonProps {
  isTalking: boolean;
  buttonClickEvent: (name: string) => void;
}

/** Shows the microphone's state, struck out when muted. */
export function MuteButton({ isTalking, buttonClickEvent }: MuteButtonProps) {
  const isMuted = ownMute.use();
  function press() {
    buttonClickEvent(isMuted ? MuteBtn.Unmute : MuteBtn.Mute);
    ownMute.set(!isMuted);
    NativeBridge.muteCallKit(!isMuted);
  }
  useEffect(() => {
    // Listens only during a talk; the cleanup ends it with the talk or the button.
    if (!isTalking) return;
    const following = NativeBridge.onMutedByPhone(ownMute.set);
    return () => following.remove();
  }, [isTalking]);
  return (
    <RoundButton
      icon={isMuted ? 'icon_mic_off' : 'icon_mic'}
      label={isMuted ? Strings.unblock : Strings.block}
      isLit={isMuted}
      onPress={isTalking ? press : undefined}
    />
  );
}

import { useEffect, useEffectEvent, useState } from 'react';
import { NativeBridge } from '@/core/NativeBridge';
import { MuteBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '@/media/calling/CallEngine';
import { RoundButton } from './RoundButton';

interface MuteButtonProps {
  isTalking: boolean;
  buttonClickEvent: (name: string) => void;
}

/** Shows the microphone's state, struck out when muted. */
export function MuteButton({ isTalking, buttonClickEvent }: MuteButtonProps) {
  const [isMuted, setMuted] = useState(false);
  function mute(next: boolean) {
    setMuted(next);
    void CallEngine.sharedInstance().mute(next);
  }
  function press() {
    buttonClickEvent(isMuted ? MuteBtn.Unmute : MuteBtn.Mute);
    mute(!isMuted);
    NativeBridge.muteCallKit(!isMuted);
  }
  const follow = useEffectEvent(mute);
  useEffect(() => {
    if (!isTalking) return;
    const following = NativeBridge.onMutedByPhone((next) => follow(next));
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

import { useEffect, useState } from 'react';
import { EventBus, removeAll } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '../CallEngine';

/** Who is seen in a video call. Hosts choose whether they see the caller, everybody else whether they are seen. */
export function useCameras() {
  const isHost = Boolean(session.user?.isAngel);
  const [isMineOn, setMineOn] = useState(true);
  const [isOtherLarge, setOtherLarge] = useState(!isHost);
  const [otherId, setOtherId] = useState<number>();
  const [isOtherOff, setOtherOff] = useState(false);

  useEffect(() => {
    const { addListener } = EventBus;
    const subscriptions = [
      addListener('AgoraRemoteVideoStarting', ({ value }) => setOtherId(Number(value))),
      addListener('AgoraVideoRemoteStateStopped', () => setOtherOff(true)),
      addListener('AgoraVideoRemoteStateDecoding', () => setOtherOff(false)),
    ];
    return () => removeAll(subscriptions);
  }, []);

  function turn() {
    if (isHost) {
      setOtherLarge(!isOtherLarge);
      return;
    }
    setMineOn(!isMineOn);
    void CallEngine.sharedInstance().switchLocalVideo(!isMineOn);
  }
  const own = isMineOn ? Strings.callingView_turnedOnWebcam : Strings.callingView_turnedOffWebcam;
  const others = isOtherLarge
    ? Strings.callingView_hideOtherVideo
    : Strings.callingView_showOtherVideo;
  return {
    otherId,
    isOtherOff,
    isOtherLarge,
    isMineOn,
    isOn: isHost ? isOtherLarge : isMineOn,
    label: isHost ? others : own,
    turn,
  };
}

export type Cameras = ReturnType<typeof useCameras>;

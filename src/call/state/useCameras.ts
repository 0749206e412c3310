/*
 * Keeps which pictures of a video call are on, in React state that Agora events and one button
 * change. The events set the other side's id and whether their picture has stopped. `turn` flips
 * the size of the other's picture for a host and the own camera for everybody else, and the label
 * follows the same split.
 */
import { useState } from 'react';
import { session } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '@/media/calling/CallEngine';

/** The cameras of a video call. Hosts can hide the caller's picture, everybody else their own. */
export function useCameras() {
  const isHost = Boolean(session.user?.isAngel);
  const [isMineOn, setMineOn] = useState(true);
  const [isOtherLarge, setOtherLarge] = useState(!isHost);
  const [otherId, setOtherId] = useState<number>();
  const [isOtherOff, setOtherOff] = useState(false);

  // Until the first such event `otherId` stays undefined.
  useEvent('AgoraRemoteVideoStarting', ({ value }) => setOtherId(Number(value)));
  useEvent('AgoraVideoRemoteStateStopped', () => setOtherOff(true));
  useEvent('AgoraVideoRemoteStateDecoding', () => setOtherOff(false));

  function turn() {
    if (isHost) {
      setOtherLarge(!isOtherLarge);
      return;
    }
    setMineOn(!isMineOn);
    // `isMineOn` is still the value of this render here, so the engine gets the same new value as
    // the state: from true both go to false.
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

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Vibration } from 'react-native';
import { Constants } from '@/core/Constants';
import { quietly } from '@/core/quietly';
import { SECOND } from '@/core/time/units';
import { useEvent } from '@/core/useEvent';
import { useInterval } from '@/core/useInterval';
import { playAppSound } from '@/media/playAppSound';
import { playSound } from '@/media/playSound';
import type { Navigator } from '@/platform/navigator/types';
import { runningTime } from '@/platform/runningTime';
import { playAtEar } from '@/platform/soundMode';
import { MatchManager } from '../../MatchManager';
import type { RecordedMate } from '../RecordedMate';
import { MatchStatus } from './MatchStatus';
import { offerPrize } from './offerPrize';
import { reportRecording } from './reportRecording';

const START_MS = 2_000;
/** The longest wait for the recording to load. */
const PATIENCE_MS = 20_000;

const { WaitConnecting, Talking, MatcherLeave } = MatchStatus;

/** Plays a recording as if it were a call. */
export function useRecordedCall(mate: RecordedMate, navigator: Navigator) {
  const [status, setStatus] = useState<MatchStatus>(WaitConnecting);
  const [startedAt, setStartedAt] = useState<number>();
  const [seconds, setSeconds] = useState(0);
  const stopVoice = useRef(() => {});
  const { TALK_SECOND } = Constants;
  const isRunning = startedAt !== undefined && seconds < TALK_SECOND;
  useInterval(
    () =>
      setSeconds(Math.min(TALK_SECOND, Math.floor((runningTime() - (startedAt ?? 0)) / SECOND))),
    isRunning ? SECOND : undefined,
  );

  const close = () => navigator.pop();

  function partnerLeaves() {
    stopVoice.current();
    Vibration.vibrate();
    playAppSound('call_hangup');
    setStatus(MatcherLeave);
    MatchManager.shareInstance().happen('over');
  }
  // Another call comes in.
  useEvent('DismissCallingViewIfNeeded', () => {
    if (status === MatcherLeave) close();
  });
  const start = useEffectEvent(() => {
    setStartedAt(runningTime());
    const giveUp = setTimeout(partnerLeaves, PATIENCE_MS);
    let isHeard = false;
    function end() {
      clearTimeout(giveUp);
      if (!isHeard || !mate.reward_type) return partnerLeaves();
      stopVoice.current();
      offerPrize(mate.reward_type, close, navigator);
    }
    const stop = playSound(mate.audio_url ?? '', {
      onPosition() {
        if (isHeard) return;
        isHeard = true;
        clearTimeout(giveUp);
        Vibration.vibrate();
        setStatus(Talking);
      },
      onEnd: end,
      onError: end,
    });
    stopVoice.current = () => {
      clearTimeout(giveUp);
      stop();
      stopVoice.current = () => {};
    };
  });
  useEffect(() => {
    const starting = setTimeout(() => start(), START_MS);
    quietly(() => playAtEar(true));
    return () => {
      clearTimeout(starting);
      stopVoice.current();
      quietly(() => playAtEar(false));
    };
  }, []);

  return {
    status,
    seconds,
    switchSpeaker: (isLoud: boolean) => quietly(() => playAtEar(!isLoud)),
    report: () => reportRecording(navigator),
    close,
  };
}

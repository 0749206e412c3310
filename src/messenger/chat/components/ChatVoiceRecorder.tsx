/*
 * Records a voice from mounting on and ends in one of three ways: sent, given up or unmounted.
 * Each way first empties the `microphone` ref, so whichever comes first settles the recording and
 * the others find nothing. Sending keeps the sound and reports it; giving up drops it and reports
 * nothing; unmounting drops it without a report.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { placeOf } from '@/core/createWaiting';
import { serviceNow } from '@/core/time/serviceClock';
import { useEvent } from '@/core/useEvent';
import { useInterval } from '@/core/useInterval';
import { Strings } from '@/i18n/Strings';
import { RecordingTime } from '@/media/recorder/RecordingTime';
import { onAppState } from '@/platform/appState';
import { startRecording } from '@/platform/recording';
import { type Recording, SOUND_ENDING } from '@/platform/recording/types';
import { runningTime } from '@/platform/runningTime';
import { Alerts } from '@/ui/dialogs/Alerts';
import { Action, type VoiceFile, whileRecording } from '../state/recording';

interface ChatVoiceRecorderProps {
  action: Action;
  /**
   * Called once: with the voice after `Send`, with nothing when the recording has ended by itself. A failure is told
   * to the member here.
   */
  onRecordFinished: (voice?: VoiceFile) => void;
}

/** Records while it is shown, and keeps nothing unless told to send it. */
export function ChatVoiceRecorder({ action, onRecordFinished }: ChatVoiceRecorderProps) {
  const [startedAt] = useState(runningTime);
  const [seconds, setSeconds] = useState(0);
  const microphone = useRef<Promise<Recording>>(undefined);
  // Read from the clock rather than counted up, so late ticks add no error. 2,900 ms give 2
  // seconds.
  const passed = () => Math.floor((runningTime() - startedAt) / 1000);
  useInterval(() => setSeconds(passed()), 1000);

  /** Takes the microphone to end the recording. Only the first caller gets it. */
  function take() {
    const taken = microphone.current;
    microphone.current = undefined;
    return taken;
  }
  function endWithout() {
    const taken = take();
    if (!taken) return;
    drop(taken);
    onRecordFinished();
  }
  const giveUp = useEffectEvent(endWithout);
  useEvent('incomingCall', endWithout);
  useEvent('CallingViewOpened', endWithout);
  // Tells the member only while the recording is still held, so two reports of one failure give
  // one alert. It must look before `giveUp` empties the ref.
  const fail = useEffectEvent(() => {
    if (microphone.current) tellFailure();
    giveUp();
  });

  // Runs once. The effect events it calls still see the latest `onRecordFinished`.
  useEffect(() => {
    const started = startRecording(() => fail());
    microphone.current = started;
    started.catch(() => fail());
    const away = onAppState((state) => state === 'background' && giveUp());
    const hasEnded = whileRecording(() => giveUp());
    return () => {
      away.remove();
      hasEnded();
      const left = microphone.current;
      microphone.current = undefined;
      if (left) drop(left);
    };
  }, []);

  const send = useEffectEvent(async () => {
    const taken = take();
    if (!taken) return;
    // Taken before the waiting below, so the time spent on storing isn't counted.
    const duration = passed();
    const file = `voice-${serviceNow()}${SOUND_ENDING}`;
    try {
      const audio = await (await taken).keep(placeOf(file));
      onRecordFinished({ file, audio, duration });
    } catch {
      tellFailure();
      onRecordFinished();
    }
  });
  // Stands after the effect that starts the microphone: effects run in order, so `Send` on the
  // first render finds it, too.
  useEffect(() => {
    if (action === Action.Send) send();
  }, [action]);

  return <RecordingTime seconds={seconds} />;
}

const tellFailure = () => Alerts.alert(Strings.recordingFailed, undefined, Strings.ok);

/**
 * Waits for a microphone that is still starting, then drops it. Errors are swallowed, as the
 * recording is unwanted anyway.
 */
const drop = (microphone: Promise<Recording>) =>
  void microphone.then((recording) => recording.drop()).catch(() => {});

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NativeBridge } from '@/core/NativeBridge';
import { useEvent } from '@/core/useEvent';
import { useInterval } from '@/core/useInterval';
import type { Voice } from '@/models/user/personFields';
import { onAppState } from '@/platform/appState';
import { documentsPath } from '@/platform/files';
import { startRecording } from '@/platform/recording';
import { type Recording, SOUND_ENDING } from '@/platform/recording/types';
import { runningTime } from '@/platform/runningTime';
import { LONGEST_MS, type Recorder, step, type TakeEffect, type TakeEvent } from './take';

/** The default file, also read by the upload and the forum's composers. */
export const TAKE_FILE = `vi001${SOUND_ENDING}`;

interface TakeOptions {
  /** The file in the documents folder, one per owner. */
  file?: string;
  /** The minimum and maximum length in milliseconds; by default a second and a minute. */
  limits?: { shortest?: number; longest?: number };
  /** Shown in the player until there is a new recording. */
  voice?: Voice;
  endsWithCall: boolean;
  onSeconds?: (seconds: number) => void;
  /** The player has received or lost a recording. */
  onFileExist?: (exists: boolean) => void;
  /** The same with the recording. Also called after the recorder has closed, if the file was still being saved. */
  onKept?: (voice?: Voice) => void;
  /** The recording was too short to be kept. */
  onTooShort?: () => void;
  /** The microphone or the file failed. */
  onFailed: () => void;
}

const usual = { longest: LONGEST_MS };

/** The member's recording: the states of `take.ts` with the microphone. */
export function useTake(options: TakeOptions) {
  const { voice, endsWithCall, file = TAKE_FILE, limits = usual } = options;
  const { shortest, longest }: NonNullable<TakeOptions['limits']> = limits;
  // The microphone answers with a delay, when the callbacks may have changed.
  const latest = useRef(options);
  latest.current = options;
  const [recorder, setRecorder] = useState<Recorder>(() =>
    voice ? { kept: { voice, isNew: false } } : {},
  );
  const [seconds, setSeconds] = useState(0);
  const current = useRef(recorder);
  const microphone = useRef<Promise<Recording>>(undefined);
  const recording = useRef<Recording>(undefined);
  const writing = useRef<Promise<void>>(undefined);
  const isOpen = useRef(false);

  function send(event: TakeEvent) {
    const { kept } = current.current;
    const [next, effect] = step(current.current, event);
    current.current = next;
    setRecorder(next);
    if (effect) effects[effect]();
    if (next.kept !== kept) {
      latest.current.onFileExist?.(next.kept !== undefined);
      latest.current.onKept?.(next.kept?.voice);
    }
    if (event.type === 'ended' && effect === 'drop') latest.current.onTooShort?.();
    if (event.type === 'failed') latest.current.onFailed();
  }
  const end = () => send({ type: 'ended', at: runningTime(), shortest });

  const effects: Record<TakeEffect, () => void> = {
    record() {
      const own = startRecording(end);
      microphone.current = own;
      own.then(
        (started) => {
          if (microphone.current !== own) return;
          recording.current = started;
          send({ type: 'heard' });
        },
        () => microphone.current === own && send({ type: 'failed' }),
      );
    },
    keep() {
      writing.current = release()
        ?.then((sound) => sound.keep(`${documentsPath()}/${file}`))
        .then(
          (address) => send({ type: 'written', address }),
          () => send({ type: 'failed' }),
        );
    },
    drop: () =>
      void release()?.then(
        (sound) => sound.drop(),
        () => {},
      ),
  };

  /** Detaches the microphone from the recording, even while it is being requested. */
  function release() {
    const own = microphone.current;
    microphone.current = undefined;
    recording.current = undefined;
    return own;
  }

  const isTaking = Boolean(recorder.take);
  const startedAt = recorder.take?.startedAt ?? 0;
  useInterval(
    () => {
      const passed = Math.round((runningTime() - startedAt) / 1000);
      setSeconds(passed);
      options.onSeconds?.(passed);
    },
    isTaking ? 1000 : undefined,
  );
  const endNow = useEffectEvent(end);
  useEffect(() => {
    if (!isTaking) return;
    const limit = longest === undefined ? undefined : setTimeout(() => endNow(), longest);
    // A sleeping phone would end the recording.
    NativeBridge.setKeepScreenOn(true);
    const away = onAppState((state) => state === 'background' && endNow());
    return () => {
      clearTimeout(limit);
      away.remove();
      NativeBridge.setKeepScreenOn(false);
      latest.current.onSeconds?.(0);
    };
  }, [isTaking, longest]);
  useEvent('incomingCall', () => {
    if (isTaking && endsWithCall) end();
  });

  // Closing the recorder turns the microphone off, even one that is still being requested.
  const close = useEffectEvent(() => effects.drop());
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      close();
    };
  }, []);

  const isRecording = isTaking || Boolean(recorder.writing);
  return {
    kept: recorder.kept,
    isRecording,
    seconds: isRecording ? seconds : 0,
    level: () => recording.current?.level() ?? 0,
    start() {
      if (!isOpen.current) return;
      setSeconds(0);
      send({ type: 'pressed', at: runningTime() });
    },
    stop: end,
    /** Resolves when a finished recording is in the player, or lost. */
    finished: async () => writing.current,
    cancel: () => send({ type: 'cancelled' }),
    remove: () => send({ type: 'deleted' }),
  };
}

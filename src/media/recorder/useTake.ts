import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NativeBridge } from '@/core/NativeBridge';
import { useEvent } from '@/core/useEvent';
import { useInterval } from '@/core/useInterval';
import type { Voice } from '@/models/user/personFields';
import { onAppState } from '@/platform/appState';
import { documentsPath } from '@/platform/files';
import { isAndroid } from '@/platform/os';
import { startRecording } from '@/platform/recording';
import type { Recording } from '@/platform/recording/types';
import { runningTime } from '@/platform/runningTime';
import { LONGEST_MS, type Recorder, step, type TakeEffect, type TakeEvent } from './take';

/** The upload and the forum's composers read the take under this name. */
export const TAKE_FILE = 'vi001';
const takePath = (file: string) => `${documentsPath()}/${file}${isAndroid ? '.aac' : ''}`;

interface TakeOptions {
  /** A name of the owner's own in the documents folder. */
  file?: string;
  /** How many milliseconds a take may have, unless it is the usual second to a minute. */
  limits?: { shortest?: number; longest?: number };
  /** Stands in the player until a take of the member's own takes its place. */
  voice?: Voice;
  endsWithCall: boolean;
  onSeconds?: (seconds: number) => void;
  /** A take has come into the player, or has left it. */
  onFileExist?: (exists: boolean) => void;
  /** The same with the take itself. One that was still being written comes also when the recorder has gone. */
  onKept?: (voice?: Voice) => void;
  /** A take has ended too early to be kept. */
  onTooShort?: () => void;
  /** There is no microphone, or no place for the sound. */
  onFailed: () => void;
}

const usual = { longest: LONGEST_MS };

/** The member's take: the states of `take.ts` with the microphone attached. */
export function useTake(options: TakeOptions) {
  const { voice, endsWithCall, file = TAKE_FILE, limits = usual } = options;
  const { shortest, longest }: NonNullable<TakeOptions['limits']> = limits;
  // The microphone answers later than it is asked; the callbacks may be others by then.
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
        ?.then((sound) => sound.keep(takePath(file)))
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

  /** Takes the microphone off the running take, also one that is still being asked for. */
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
    // A phone that falls asleep takes the microphone away.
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

  // A recorder that is closed leaves no microphone on, and whoever was still asking for it gets none.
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
    /** Completes when a take that has ended is in the player, or is lost. */
    finished: async () => writing.current,
    cancel: () => send({ type: 'cancelled' }),
    remove: () => send({ type: 'deleted' }),
  };
}

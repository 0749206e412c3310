import type { Socket } from 'socket.io-client';
import { EventBus } from '@/core/EventBus';
import { onAppReturn } from '@/platform/appState';
import { runningTime } from '@/platform/runningTime';

declare module '@/core/EventBus' {
  interface Events {
    /** The app was hidden or offline. Events of that time are not repeated: listeners must load the current state. */
    NewsMissed: undefined;
  }
}

/** Data from the start of the app is new enough. */
const STARTING_MS = 2_000;
/** A returning member waits this long for the connection, which must be there before anything is loaded. */
const PATIENCE_MS = 2_000;
/** An unstable connection triggers no more than one load in this time, and another one when it lasts. */
const PAUSE_MS = 10_000;

/** Reports possible news after each absence. Returns a function that stops it. */
export function tellMissedNews(socket: Socket): () => void {
  const startedAt = runningTime();
  let isFirst = true;
  let toldAt = Number.NEGATIVE_INFINITY;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function tellAfter(ms: number) {
    clearTimeout(timer);
    const pause = toldAt + PAUSE_MS - runningTime();
    timer = setTimeout(
      () => {
        toldAt = runningTime();
        EventBus.emit('NewsMissed');
      },
      Math.max(ms, pause),
    );
  }
  socket.on('connect', () => {
    const isStart = isFirst && runningTime() - startedAt < STARTING_MS;
    isFirst = false;
    if (!isStart) tellAfter(0);
  });
  socket.on('disconnect', () => clearTimeout(timer));
  const returns = onAppReturn(() => tellAfter(socket.connected ? 0 : PATIENCE_MS));
  return () => {
    returns.remove();
    clearTimeout(timer);
  };
}

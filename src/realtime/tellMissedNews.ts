import type { Socket } from 'socket.io-client';
import { EventBus } from '@/core/EventBus';
import { onAppReturn } from '@/platform/appState';
import { runningTime } from '@/platform/runningTime';

declare module '@/core/EventBus' {
  interface Events {
    /** The app was away, or without connection. What has happened meanwhile is never told later: whoever shows it asks. */
    NewsMissed: undefined;
  }
}

/** What the app loads as it starts is new enough. */
const STARTING_MS = 2_000;
/** So long a member who comes back to the app waits for the connection, which has to be there before anything is asked. */
const PATIENCE_MS = 2_000;
/** A connection that comes and goes has the app ask no more often than this, and once more when it stays. */
const PAUSE_MS = 10_000;

/** Says after each absence that there may be news. Answers how to end that. */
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

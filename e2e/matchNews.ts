import type { Page } from '@playwright/test';
import { type Backend, expect } from './journey';

/** Messages between the phone and the match server, by event: `await news('join').toHaveLength(1)` waits for it. */
export function listen(page: Page) {
  const heard: { event: string; payload: Record<string, unknown> }[] = [];
  const take = ({ payload }: { payload: string | Buffer }) => {
    const [, news] = /^42\d*(\[.*)$/.exec(String(payload)) ?? [];
    if (!news) return;
    const [event, body] = JSON.parse(news);
    heard.push({ event, payload: body });
  };
  page.on('websocket', (socket) => {
    socket.on('framesent', take);
    socket.on('framereceived', take);
  });
  return (event: string) =>
    expect.poll(() => heard.filter((one) => one.event === event).map(({ payload }) => payload));
}

/** No resident comes to a member who waits alone, and the line still says how long it takes. */
export const keepWaiting = (backend: Backend) => backend.control('residents', { seconds: 600 });

/** A resident comes to a member who waits alone. */
export const sendResident = (backend: Backend) => backend.control('residents', { seconds: 0 });

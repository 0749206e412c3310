import type { Page } from '@playwright/test';

/** What the phone and the match server say to each other, by event. */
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
    heard.filter((one) => one.event === event).map(({ payload }) => payload);
}

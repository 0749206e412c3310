/*
 * Shows a countdown in a dialog and resolves to true at its end, or to false if the dialog is
 * closed first. A timer redraws the text from the clock, and whichever outcome comes first settles
 * the promise.
 */
import { element, showDialog } from '../alerts/dialog';
import { advertisement, close, said } from '../lang/said';
import { runningTime } from '../runningTime';

const SECOND = 1000;

/** Plays a video as a countdown. Closing it early earns nothing. */
export const playVideo = (seconds: number): Promise<boolean> =>
  new Promise((resolve) => {
    const end = runningTime() + seconds * SECOND;
    const content = element('p', '');
    const tick = () => {
      // Rounded up: with 4750 ms left it says 5, and 0 comes only once the time is over.
      const remaining = Math.ceil((end - runningTime()) / SECOND);
      content.textContent =
        remaining > 0
          ? said({
              en: `Your reward comes in ${remaining} s.`,
              zh: `${remaining} 秒後就能獲得獎勵。`,
              ko: `${remaining}초 후에 보상을 받아요.`,
            })
          : said({ en: 'You have your reward.', zh: '獲得獎勵了！', ko: '보상을 받았어요.' });
      if (remaining > 0) return;
      clearInterval(timer);
      resolve(true);
    };
    const timer = setInterval(tick, SECOND / 4);
    tick();
    const buttons = [{ text: close() }];
    showDialog({ title: advertisement(), content, buttons, cancelable: false }, () => {
      clearInterval(timer);
      // After a full countdown this changes nothing, as the promise has already resolved to true.
      resolve(false);
    });
  });

import { element, showDialog } from '../alerts/dialog';
import { runningTime } from '../runningTime';

const SECOND = 1000;

/** Plays a video as a countdown. Closing it early earns nothing. */
export const playVideo = (seconds: number): Promise<boolean> =>
  new Promise((resolve) => {
    const end = runningTime() + seconds * SECOND;
    const content = element('p', '');
    const tick = () => {
      const left = Math.ceil((end - runningTime()) / SECOND);
      content.textContent = left > 0 ? `Your reward comes in ${left} s.` : 'You have your reward.';
      if (left > 0) return;
      clearInterval(timer);
      resolve(true);
    };
    const timer = setInterval(tick, SECOND / 4);
    tick();
    const buttons = [{ text: 'Close' }];
    showDialog({ title: 'Advertisement', content, buttons, cancelable: false }, () => {
      clearInterval(timer);
      resolve(false);
    });
  });

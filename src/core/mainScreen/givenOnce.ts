import { forgetAtLogout } from '../session/forget';
import { isMemberFree } from './isMemberFree';
import type { MainScreen } from './MainScreen';
import type { Occasion } from './Occasion';

/**
 * For what the service gives a single time: `take` has it given, and answers nothing when there is nothing to give. Who has
 * gone on meanwhile is told of it the next time that they come in.
 */
export function givenOnce<Gift>(
  take: () => Promise<Gift | undefined>,
  tell: (gift: Gift, screen: MainScreen) => unknown,
): Occasion {
  let untold: Gift | undefined;
  forgetAtLogout(() => {
    untold = undefined;
  });
  return async (screen) => {
    const gift = untold ?? (await take());
    // It belonged to whoever has signed out meanwhile.
    if (!gift || !screen.isOpen) return false;
    untold = isMemberFree() ? undefined : gift;
    if (untold) return false;
    await tell(gift, screen);
    return true;
  };
}

import type { Occasion } from '@/core/mainScreen/Occasion';
import { session } from '@/core/session/state';
import { askWinkQuestion, offerWinkHello } from '../offerWinks';

export const offerHello: Occasion = ({ navigator }) => offerWinkHello('profile', navigator);

/** Women are asked, since men find them by the answers. */
export const askWomen: Occasion = async ({ navigator }) =>
  session.user?.gender === false && askWinkQuestion(navigator);

import type { Navigator } from '@/platform/navigator/types';
import { Lifetime } from '../Lifetime';

/** The open main screen, as its start steps see it. What they begin through it ends with it. */
export class MainScreen extends Lifetime {
  constructor(readonly navigator: Navigator) {
    super();
  }
}

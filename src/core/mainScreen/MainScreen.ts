import { appState } from '@/platform/appState';
import type { Navigator } from '@/platform/navigator/types';
import { Lifetime } from '../Lifetime';

/** The open main screen, as its start steps see it. What they begin through it ends with it. */
export class MainScreen extends Lifetime {
  constructor(readonly navigator: Navigator) {
    super();
  }

  /** Only while the member sees the app: a call or a live room may keep it running for hours without that. */
  override every(ms: number, action: () => void): void {
    super.every(ms, () => {
      if (appState() !== 'background') action();
    });
  }
}

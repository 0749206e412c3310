import { createStore } from '@/core/createStore';
import { forgetAtLogout } from '@/core/session/forget';
import type { WaveScenario } from '@/media/WaveScenario';

/** The page of a live that the member listens to while they read. */
export interface Listening {
  /** `paused`: another sound of the app plays meanwhile. */
  phase: 'closed' | 'open' | 'minimized' | 'paused';
  url: string;
}

export type ListeningEvent = { url: string } | 'Minimize' | 'Expand' | 'Close' | WaveScenario;

const next: Record<Listening['phase'], { readonly [event: string]: Listening['phase'] }> = {
  closed: {},
  open: { Minimize: 'minimized', Close: 'closed', Pause: 'paused' },
  minimized: { Expand: 'open', Close: 'closed', Pause: 'paused' },
  paused: { Continue: 'minimized' },
};

export const step = (listening: Listening, event: ListeningEvent): Listening =>
  typeof event === 'object'
    ? { phase: 'open', url: event.url }
    : { ...listening, phase: next[listening.phase][event] ?? listening.phase };

const silence: Listening = { phase: 'closed', url: '' };
const store = createStore(silence);
forgetAtLogout(() => store.set(silence));

export const useListening = store.use;
export const tellListening = (event: ListeningEvent) => store.set(step(store.get(), event));

/** Whether a bubble over the tabs leads back to a live. */
export const useIsListening = () => store.use().phase === 'minimized';

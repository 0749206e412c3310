import { AppState } from 'react-native';
import { nativeModule } from '../native';

const states = ['active', 'inactive', 'background'] as const;
export type PhoneState = (typeof states)[number];

/** Android's side, in `modules/visibility`: there, React Native calls the app away also when it only lies under something. */
const android = nativeModule<{
  isVisible(): boolean;
  addListener(event: 'hidden', listener: () => void): void;
}>('Visibility');

/**
 * Whether the member sees the app. It is inactive while something of the system lies over it, such as the question for a
 * permission or the store's payment, and for a moment on its way to the background.
 */
export function appState(): PhoneState {
  const state = states.find((one) => one === AppState.currentState) ?? 'active';
  return state === 'background' && android.isVisible?.() ? 'inactive' : state;
}

const listeners = new Set<(state: PhoneState) => void>();
let told = appState();

function tell() {
  const state = appState();
  if (state === told) return;
  told = state;
  for (const listener of [...listeners]) listener(state);
}
AppState.addEventListener('change', tell);
android.addListener?.('hidden', tell);

export function onAppState(listener: (state: PhoneState) => void): { remove(): void } {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) };
}

/** The member comes back after they were elsewhere, and not only from something of the system that lay over the app. */
export function onAppReturn(listener: () => void): { remove(): void } {
  let before = appState();
  return onAppState((state) => {
    if (state === 'active' && before === 'background') listener();
    before = state;
  });
}

import { AppState } from 'react-native';
import { nativeModule } from '../native';

const states = ['active', 'inactive', 'background'] as const;
export type PhoneState = (typeof states)[number];

/** Android's part, in `modules/visibility`: React Native also calls the app hidden if something only covers it. */
const android = nativeModule<{
  isVisible(): boolean;
  addListener(event: 'hidden', listener: () => void): void;
}>('Visibility');

/**
 * Whether the member sees the app. It is inactive while a window of the system covers it, such as a permission dialog
 * or the store's payment, and for a moment on its way to the background.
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

/** Calls the listener when the member returns from elsewhere, not merely from a window of the system over the app. */
export function onAppReturn(listener: () => void): { remove(): void } {
  let before = appState();
  return onAppState((state) => {
    if (state === 'active' && before === 'background') listener();
    before = state;
  });
}

import { AppState } from 'react-native';

export type PhoneState = 'active' | 'inactive' | 'background';

/** Whether the member sees the app. An iPhone is inactive for a moment on its way to the background. */
export const appState = (): PhoneState => known(AppState.currentState) ?? 'active';

export const onAppState = (listener: (state: PhoneState) => void): { remove(): void } =>
  AppState.addEventListener('change', (state) => {
    const next = known(state);
    if (next) listener(next);
  });

const known = (state: string) =>
  (['active', 'inactive', 'background'] as const).find((one) => one === state);

import type { AlertButton, Choice } from './types';

export function alert(
  _title: string,
  _message?: string,
  _buttons?: readonly AlertButton[],
  _options?: { cancelable?: boolean },
): void {}

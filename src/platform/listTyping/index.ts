import type { ScrollViewProps } from 'react-native';

type Typing = Pick<ScrollViewProps, 'keyboardShouldPersistTaps' | 'keyboardDismissMode'>;

/**
 * How a list behaves while a keyboard is up: a press reaches its row at once. `isAnswer`: the rows answer to what is
 * typed, and whoever scrolls has stopped typing.
 */
export const listTyping = (isAnswer?: boolean): Typing => ({
  keyboardShouldPersistTaps: 'handled',
  keyboardDismissMode: isAnswer ? 'on-drag' : 'none',
});

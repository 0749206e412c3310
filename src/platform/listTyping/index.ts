import type { ScrollViewProps } from 'react-native';

type Typing = Pick<ScrollViewProps, 'keyboardShouldPersistTaps' | 'keyboardDismissMode'>;

/** A list with an open keyboard: a press reaches its row at once, and scrolling may close the keyboard. */
export const listTyping = (
  keyboardDismissMode: Typing['keyboardDismissMode'] = 'none',
): Typing => ({
  keyboardShouldPersistTaps: 'handled',
  keyboardDismissMode,
});

import type { ScrollViewProps } from 'react-native';

type Typing = Pick<ScrollViewProps, 'keyboardShouldPersistTaps' | 'keyboardDismissMode'>;

/** How a list behaves while a keyboard is up: a press reaches its row at once, scrolling closes it where that is said. */
export const listTyping = (
  keyboardDismissMode: Typing['keyboardDismissMode'] = 'none',
): Typing => ({
  keyboardShouldPersistTaps: 'handled',
  keyboardDismissMode,
});

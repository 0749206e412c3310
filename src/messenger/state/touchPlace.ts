import type { GestureResponderEvent } from 'react-native';

/** The finger's place. Phones have it on the event, too; browsers only on its touches. */
export const touchPlace = ({ nativeEvent }: GestureResponderEvent): { x: number; y: number } => {
  const [touch] = nativeEvent.changedTouches;
  return { x: touch?.pageX ?? 0, y: touch?.pageY ?? 0 };
};

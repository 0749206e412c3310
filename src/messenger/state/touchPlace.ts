import type { GestureResponderEvent } from 'react-native';

/** Where the finger is. Phones say it of the event, too; browsers only of its touches. */
export const touchPlace = ({ nativeEvent }: GestureResponderEvent): { x: number; y: number } => {
  const [touch] = nativeEvent.changedTouches;
  return { x: touch?.pageX ?? 0, y: touch?.pageY ?? 0 };
};

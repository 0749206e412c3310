import { useEffect, useState } from 'react';
import { Keyboard, useWindowDimensions } from 'react-native';
import { hh } from '@/core/Theme';

/** Where nobody tells of the keyboard, the window is much lower with it than when the app began. */
const LOW = 0.75;

/** Whether the member writes with the keyboard on the screen. */
export function useKeyboardShown(): boolean {
  const { height } = useWindowDimensions();
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', () => setShown(true));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setShown(false));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return isShown || height < hh * LOW;
}

import { useEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { readFrom } from '.';

/**
 * Takes the place of another part of the same screen, such as the next question: keys and screen readers go on in it.
 * Each has a key.
 */
export function NextPart(props: ViewProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    if (view.current) readFrom(view.current);
  }, []);
  return <View ref={view} {...props} />;
}

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface HiddenWhileWritingProps {
  isAway: boolean;
  /** Shows it again when it gets the focus. */
  comeBack: () => void;
  children: ReactNode;
}

/** Hides its content while the member writes. The Tab key brings it back at once. */
export const HiddenWhileWriting = ({ isAway, comeBack, children }: HiddenWhileWritingProps) => (
  <View onFocus={isAway ? comeBack : undefined} style={isAway && styles.away}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // Phones' screen readers skip transparent views.
  away: { width: 0, overflow: 'hidden', opacity: 0, pointerEvents: 'none' },
});

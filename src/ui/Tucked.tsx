import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface TuckedProps {
  isAway: boolean;
  /** The keys have come there: it is to be seen again. */
  comeBack: () => void;
  children: ReactNode;
}

/** Makes room for somebody who writes. A finger finds it again after that; the Tab key does at once. */
export const Tucked = ({ isAway, comeBack, children }: TuckedProps) => (
  <View onFocus={isAway ? comeBack : undefined} style={isAway && styles.away}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // A phone's screen reader passes by what is transparent.
  away: { width: 0, overflow: 'hidden', opacity: 0, pointerEvents: 'none' },
});

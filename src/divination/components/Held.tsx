import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Glide } from '@/platform/glide';

/** The chosen card comes down to the member, and waits for their voice. */
export const Held = ({ children }: { children: ReactNode }) => (
  <Glide from={{ opacity: 0, translateY: -48 }} to={{ opacity: 1 }} ms={1000} style={styles.place}>
    {children}
  </Glide>
);

const styles = StyleSheet.create({
  place: { flex: 1, alignSelf: 'center', width: '75%', maxWidth: 320, justifyContent: 'center' },
});

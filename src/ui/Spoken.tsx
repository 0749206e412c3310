import { StyleSheet, Text } from 'react-native';

/** Says to whoever listens what others see in a colour or a sign. It stands among the words of a button or a row. */
export const Spoken = ({ children }: { children?: string }) => (
  <Text style={styles.unseen}>{children}</Text>
);

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});

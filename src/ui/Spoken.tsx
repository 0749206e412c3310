import { StyleSheet, Text } from 'react-native';

/** A text for screen readers, in place of a colour or an icon. It stands within the text of a button or a row. */
export const Spoken = ({ children }: { children?: string }) => (
  <Text style={styles.unseen}>{children}</Text>
);

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';

/** The ground of a full screen. */
export const SceneContainer = ({ children }: { children?: ReactNode }) => (
  <View style={styles.scene}>{children}</View>
);

const styles = StyleSheet.create({
  scene: { flex: 1, ...getTheme().scene },
});

import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AboveKeyboard } from '@/platform/keyboard';
import { dusk } from './dusk';

/** The ground of a screen between the first one and the main one. */
export const DuskScene = ({ children }: { children: ReactNode }) => (
  <LinearGradient colors={dusk} style={styles.scene}>
    <AboveKeyboard>{children}</AboveKeyboard>
  </LinearGradient>
);

const styles = StyleSheet.create({ scene: { flex: 1 } });

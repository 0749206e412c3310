import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';

/** The ground of the questions between the first screen and the main one: the former's light, fading. */
export const DuskScene = ({ children }: { children: ReactNode }) => (
  <LinearGradient colors={['#2A1430', '#140C18', getTheme().olNight]} style={styles.scene}>
    {children}
  </LinearGradient>
);

const styles = StyleSheet.create({ scene: { flex: 1 } });

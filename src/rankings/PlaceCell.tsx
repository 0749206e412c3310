import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '@/ui/textStyles';

export const NO_PLACE = '-';

/** Where somebody stands in a ranking: a number, or a picture in place of it. */
export const PlaceCell = ({ children, color }: { children: ReactNode; color?: string }) => (
  <View style={styles.cell}>
    {typeof children === 'object' ? (
      children
    ) : (
      <Text style={[textStyles.strong, color !== undefined && { color }]}>{children}</Text>
    )}
  </View>
);

const styles = StyleSheet.create({ cell: { width: 32, alignItems: 'center' } });

/*
 * Puts a caption with the heading role above its children and keeps one even gap between them all,
 * so pages need no margins between the children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';

/** Things of one kind on a gallery page. */
export const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.group}>
    <Text role="heading" style={textStyles.caption}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({ group: { gap: getTheme().space.m } });

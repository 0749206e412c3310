/*
 * Lays a title between two optional slots in a row of fixed height, pushed below the device's top
 * inset by a margin.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';
import { BAR } from './scene';

interface MatchBarProps {
  title: string;
  start?: ReactNode;
  end?: ReactNode;
}

/** The match tab's own bar: it lies on the scene and has no ground. */
export const MatchBar = ({ title, start, end }: MatchBarProps) => (
  <View style={[styles.bar, { marginTop: useSafeAreaInsets().top }]}>
    <View style={styles.side}>{start}</View>
    <Text role="heading" numberOfLines={1} style={textStyles.title}>
      {title}
    </Text>
    <View style={[styles.side, styles.end]}>{end}</View>
  </View>
);

const { space } = getTheme();
/**
 * Both sides take an equal share of the free width even when empty, so the title stays centred
 * with a button on one side only. Dropping an empty side would shift it.
 */
const styles = StyleSheet.create({
  bar: {
    height: BAR,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.s,
  },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
});

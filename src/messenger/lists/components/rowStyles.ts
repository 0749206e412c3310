import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';

const { space, surface } = getTheme();

/** The frame that all rows of the messages tab share. */
export const rowStyles = StyleSheet.create({
  row: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: 10,
  },
  pressed: { backgroundColor: surface.fill },
  texts: { flex: 1, gap: 2 },
});

/*
 * Shows a short status text on a rounded ground; a given colour replaces the usual fill.
 */
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { StatusText } from '@/platform/spoken';
import { textStyles } from '@/ui/textStyles';

/** A notice about the connection or the partner. */
export const Notice = ({ text, colour }: { text: string; colour?: string }) => (
  <StatusText style={[textStyles.small, styles.notice, colour && { backgroundColor: colour }]}>
    {text}
  </StatusText>
);

const { space, radius, surface } = getTheme();
/**
 * `overflow` clips the ground to the rounded corners, which a text's radius alone may not do on
 * iOS.
 */
const styles = StyleSheet.create({
  notice: {
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.m,
    textAlign: 'center',
    color: 'white',
    backgroundColor: surface.fill,
  },
});

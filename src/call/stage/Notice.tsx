import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { StatusText } from '@/platform/spoken';
import { textStyles } from '@/ui/textStyles';

/** Something to know about the line or the one on it. */
export const Notice = ({ text, colour }: { text: string; colour?: string }) => (
  <StatusText style={[textStyles.small, styles.notice, colour && { backgroundColor: colour }]}>
    {text}
  </StatusText>
);

const { space, radius, surface } = getTheme();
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

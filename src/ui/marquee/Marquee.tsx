import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '../Icon';
import { Tappable } from '../Tappable';
import { textStyles } from '../textStyles';
import { RunningText } from './RunningText';

interface MarqueeProps {
  text: string;
  /** Of its ground. */
  colour: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An announcement that runs through one line. */
export const Marquee = ({ text, colour, onPress, style }: MarqueeProps) => (
  <Tappable
    aria-label={text}
    onPress={onPress}
    style={[styles.strip, { backgroundColor: colour }, style]}
  >
    <Icon name="icon_loud_speaker" size={16} />
    <RunningText
      text={text.replace(/\s+/g, ' ')}
      style={[textStyles.small, styles.text]}
      ground={[colour, `${colour}00`]}
    />
  </Tappable>
);

const { space, touch } = getTheme();
const styles = StyleSheet.create({
  strip: {
    height: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    overflow: 'hidden',
  },
  text: { color: 'white', fontWeight: '600' },
});

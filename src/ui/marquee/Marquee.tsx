/*
 * Draws a coloured strip with a loudspeaker and a running text. The text is the key of
 * `RunningText`, so a new announcement mounts it afresh instead of continuing the old run.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { Tappable } from '../Tappable';
import { textStyles } from '../textStyles';
import { RunningText } from './RunningText';

/**
 * `colour` must be written as six hex digits, because "00" is appended for the transparent end:
 * #8A3FA0 becomes #8A3FA000.
 */
interface MarqueeProps {
  /**
   * Runs of white space, line breaks included, become one space on screen; the label keeps the
   * original.
   */
  text: string;
  /** The background. */
  colour: string;
  /**
   * Without `speaker`, the loudspeaker lies inside the tappable line and shares this action.
   */
  onPress?: () => void;
  /** Gives the loudspeaker another action than the text. */
  speaker?: { label: string; onPress: () => void };
}

/** An announcement that runs through a line. */
export const Marquee = ({ text, colour, onPress, speaker }: MarqueeProps) => (
  <View style={[styles.strip, { backgroundColor: colour }]}>
    {speaker && <IconButton icon="icon_loud_speaker" size={16} {...speaker} />}
    <Tappable
      aria-label={text}
      onPress={onPress}
      style={[styles.line, Boolean(speaker) && styles.besideSpeaker]}
    >
      {!speaker && <Icon name="icon_loud_speaker" size={16} />}
      <RunningText
        key={text}
        text={text.replace(/\s+/g, ' ')}
        style={[textStyles.small, styles.text]}
        ground={[colour, `${colour}00`]}
      />
    </Tappable>
  </View>
);

/**
 * Read once when the module loads, so later theme changes do not reach these styles.
 */
const { space, touch } = getTheme();
const styles = StyleSheet.create({
  strip: { minHeight: touch, flexDirection: 'row', overflow: 'hidden' },
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
  },
  besideSpeaker: { paddingStart: 0 },
  text: { color: 'white', fontWeight: '600' },
});

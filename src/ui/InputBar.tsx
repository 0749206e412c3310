import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme, isIphoneX } from '@/core/Theme';
import { useKeyboardShown } from '@/platform/keyboard';
import { IconButton } from './IconButton';
import type { GlyphName } from './IconSelection';
import { RECORDING } from './SendButton';

/** The bar at the foot of a page in which members write or speak. */
export const InputBar = ({
  isRecording,
  children,
}: {
  isRecording?: boolean;
  children: ReactNode;
}) => <View style={[styles.bar, isRecording && styles.recording]}>{children}</View>;

/** Contains the text field, or the state of the recording. */
export const InputPlace = ({
  isRecording,
  children,
}: {
  isRecording?: boolean;
  children: ReactNode;
}) => <View style={[styles.place, isRecording && styles.bare]}>{children}</View>;

/** Keeps the bar above the home indicator. */
export function HomeStrip() {
  const isTyping = useKeyboardShown();
  return isIphoneX() && !isTyping && <View style={styles.strip} />;
}

interface InputToolProps {
  icon: GlyphName;
  label: string;
  isOn?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A button beside the field, or in it. */
export const InputTool = ({ isOn, ...tool }: InputToolProps) => (
  <IconButton
    {...tool}
    aria-pressed={isOn}
    color={isOn ? olBlue : 'white'}
    style={tool.disabled && styles.disabled}
  />
);

const { olBlue, olNight, space, surface, touch } = getTheme();
const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 2,
    paddingHorizontal: space.xs,
    paddingVertical: 6,
    backgroundColor: olNight,
  },
  recording: { backgroundColor: RECORDING },
  place: {
    flex: 1,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'flex-end',
    marginStart: space.xs,
    borderRadius: 22,
    backgroundColor: surface.fill,
  },
  bare: {
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.s,
    backgroundColor: 'transparent',
  },
  disabled: { opacity: 0.4 },
  strip: { height: 24, backgroundColor: olNight },
});

import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface ActionButtonProps {
  icon: ReactNode;
  /** What stands beside the icon: a count, or what it does. */
  text: string;
  label: string;
  color?: string;
  isOn?: boolean;
  onPress: () => void;
}

/** Something to do with a post, quietly. */
export const ActionButton = ({ icon, text, label, color, isOn, onPress }: ActionButtonProps) => (
  <Tappable aria-label={label} aria-pressed={isOn} onPress={onPress} style={styles.button}>
    {icon}
    <Text style={[textStyles.small, { color: color ?? GREY }]}>{text}</Text>
  </Tappable>
);

export const GREY = '#9C9C9C';
const { space, touch } = getTheme();
const styles = StyleSheet.create({
  button: {
    minWidth: 64,
    height: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingEnd: space.m,
  },
});

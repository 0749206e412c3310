/*
 * Lays out an icon and a short text as one tappable row. The text is the count if there is one,
 * otherwise the label. With a count, the label moves into `Spoken`, so the button keeps its name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Spoken } from '@/ui/Spoken';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface ActionButtonProps {
  icon: ReactNode;
  /**
   * An empty `count` still replaces it on screen, since only `undefined` brings the label back.
   */
  label: string;
  /** Stands beside the icon in place of the label. */
  count?: string;
  color?: string;
  /**
   * Passed on as `aria-pressed`.
   */
  isOn?: boolean;
  onPress: () => void;
}

/** A small grey button below a post. */
export const ActionButton = ({ icon, label, count, color, isOn, onPress }: ActionButtonProps) => (
  <Tappable aria-pressed={isOn} onPress={onPress} style={styles.button}>
    {icon}
    {count !== undefined && <Spoken>{label}</Spoken>}
    <Text style={[textStyles.small, { color: color ?? GREY }]}>{count ?? label}</Text>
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

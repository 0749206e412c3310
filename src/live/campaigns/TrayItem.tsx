import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { gold } from './components/gold';

interface TrayItemProps {
  /** The name for screen readers. */
  label: string;
  /** A short text below the picture. */
  text?: string;
  /** Little time is left, or none. */
  isUrgent?: boolean;
  disabled?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** A button beside the conversation, with a picture and mostly the time left. */
export const TrayItem = ({ label, text, isUrgent, disabled, onPress, children }: TrayItemProps) => (
  <Tappable
    aria-label={text && text !== label ? `${label}, ${text}` : label}
    disabled={disabled}
    onPress={onPress}
    style={[styles.item, disabled && styles.off]}
  >
    <View style={styles.picture}>{children}</View>
    {text && (
      <Text numberOfLines={2} style={[textStyles.caption, styles.text, isUrgent && styles.urgent]}>
        {text}
      </Text>
    )}
  </Tappable>
);

const { radius } = getTheme();
const styles = StyleSheet.create({
  item: { width: 56, alignItems: 'center' },
  off: { opacity: 0.5 },
  picture: { width: 44, height: 44 },
  text: {
    maxWidth: 56,
    marginTop: -4,
    overflow: 'hidden',
    paddingHorizontal: 3,
    borderRadius: radius.s,
    backgroundColor: 'rgba(0,0,0,0.6)',
    fontWeight: '600',
    textAlign: 'center',
    color: 'white',
  },
  urgent: { ...gold.button, ...gold.text },
});

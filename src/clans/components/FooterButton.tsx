/*
 * Draws one button of the footer: the icon given as children, a dot on it if there is news, and
 * one line of text below.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { NewsDot } from './NewsDot';

interface FooterButtonProps {
  text: string;
  hasNews?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** The icon above the text. */
  children: ReactNode;
}

/**
 * What isn't taken out by name, here onPress and disabled, goes on to the Tappable. A new prop
 * would go there too unless it is named here.
 */
export const FooterButton = ({ text, hasNews, children, ...press }: FooterButtonProps) => (
  <Tappable {...press} style={styles.button}>
    <View>
      {children}
      {hasNews && <NewsDot />}
    </View>
    <Text numberOfLines={1} style={textStyles.caption}>
      {text}
    </Text>
  </Tappable>
);

const { space, touch } = getTheme();
const styles = StyleSheet.create({
  button: {
    flex: 1,
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
  },
});

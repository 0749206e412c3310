import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { BorderedBox } from '@/ui/BorderedBox';
import type { BubbleLook } from '../state/bubbleLook';

/** Leaves space beside the lines for buttons. */
export const WIDEST = ww - 88;

interface BubbleProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of a line. */
export const Bubble = ({ style, children }: BubbleProps) => (
  <View style={[styles.bubble, styles.plain, style]}>{children}</View>
);

/** The frame of a text, with the sender's decorations. */
export function BorderedMessageBox({ look, children }: { look?: BubbleLook; children: ReactNode }) {
  if (!look) return <Bubble>{children}</Bubble>;
  const { colours, fill = 'transparent', corners = {} } = look;
  return (
    <BorderedBox
      border={{ color: [...colours], corner_images: corners }}
      frameStyle={[styles.bubble, marginsFor(corners)]}
      style={[styles.content, { backgroundColor: fill }]}
    >
      {children}
    </BorderedBox>
  );
}

/** The corner pictures stick out this far, and must not cover other lines. */
const OVER = 7;
const marginsFor = (corners: NonNullable<BubbleLook['corners']>) => ({
  marginTop: corners.top_left || corners.top_right ? OVER : 0,
  marginBottom: corners.bottom_left || corners.bottom_right ? OVER : 0,
});

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  bubble: { maxWidth: WIDEST, alignSelf: 'flex-start' },
  plain: {
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  content: { paddingHorizontal: space.s - 1 },
});

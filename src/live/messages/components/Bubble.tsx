import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { decorationPicture } from '@/ui/images';
import type { BubbleLook } from '../state/bubbleLook';

/** Beside the lines there is room for what else goes on. */
const WIDEST = ww - 88;

interface BubbleProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What a line stands in. */
export const Bubble = ({ style, children }: BubbleProps) => (
  <View style={[styles.bubble, styles.plain, style]}>{children}</View>
);

/** The same for members who have chosen how their texts look: a border of two colours, and pictures at its corners. */
export function BorderedMessageBox({ look, children }: { look: BubbleLook; children: ReactNode }) {
  const { colours, fill, corners } = look;
  const [first, last = first] = colours;
  const content = <View style={[styles.content, { backgroundColor: fill }]}>{children}</View>;
  if (first === last && !corners)
    return (
      <View style={[styles.bubble, styles.border, { backgroundColor: first }]}>{content}</View>
    );
  return (
    <LinearGradient
      colors={[first, last]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.bubble, styles.border, marginsFor(corners)]}
    >
      {content}
      <CornerImages images={corners} />
    </LinearGradient>
  );
}

type Corners = BubbleLook['corners'];

/** The pictures stick out, and are not to lie on other lines. */
const marginsFor = ({ top_left, top_right, bottom_left, bottom_right }: Corners = {}) => ({
  marginTop: top_left || top_right ? OVER : 0,
  marginBottom: bottom_left || bottom_right ? OVER : 0,
});

const CornerImages = ({ images = {} }: { images?: Corners }) =>
  Object.entries(corners).map(([corner, place]) => {
    const source = decorationPicture(images[corner]);
    return (
      source && (
        <View key={corner} style={[styles.corner, place]}>
          <Image aria-hidden source={source} style={styles.picture} />
        </View>
      )
    );
  });

const OVER = 7;
const corners = {
  top_left: { top: -OVER, start: -OVER },
  top_right: { top: -OVER, end: -OVER },
  bottom_left: { bottom: -OVER, start: -OVER },
  bottom_right: { bottom: -OVER, end: -OVER },
};
const { space, radius } = getTheme();
const styles = StyleSheet.create({
  bubble: { maxWidth: WIDEST, alignSelf: 'flex-start', borderRadius: radius.s },
  plain: { paddingHorizontal: space.s, backgroundColor: 'rgba(0,0,0,0.6)' },
  border: { padding: 1 },
  content: { paddingHorizontal: space.s - 1, borderRadius: radius.s - 1 },
  corner: { position: 'absolute', width: 16, height: 16 },
  picture: { width: 16, height: 16 },
});

/*
 * Lays out a full-screen paywall: a fixed close bar, scrolling content, an optional fixed foot and
 * a veil while busy. The backdrop lies outside the scroll view and follows it through one animated
 * value, which the scroll event writes and the backdrop's transform reads.
 */
import { type ReactNode, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { CloseSheet } from '@/ui/panel/headParts';

interface PaywallPageProps {
  close: () => void;
  isBusy: boolean;
  /** Lies behind the content, and scrolls with it. */
  backdrop: ReactNode;
  /** Does not scroll. */
  foot?: ReactNode;
  children: ReactNode;
}

/** A paywall that fills the screen, with the close button on top. */
export function PaywallPage({ close, isBusy, backdrop, foot, children }: PaywallPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  // The larger of the two, not their sum, so a device with a deep inset gets no extra gap and one
  // without an inset still gets a margin.
  const paddingBottom = Math.max(bottom, space.l);
  // Kept in a ref so that every render uses the same value; a new one would start at 0 again and
  // lose the scroll position.
  const scrolled = useRef(new Animated.Value(0)).current;
  // Scrolling down by 120 moves the backdrop by -120, in step with the content.
  const translateY = useRef(Animated.multiply(scrolled, -1)).current;
  // Later siblings are drawn over earlier ones, so the backdrop must come first and the veil last.
  // The native driver can animate a transform but not layout properties such as top, hence
  // translateY.
  return (
    <View style={styles.page}>
      <Animated.View style={[styles.backdrop, { transform: [{ translateY }] }]}>
        {backdrop}
      </Animated.View>
      <View style={[styles.bar, { marginTop: top }]}>
        <CloseSheet onPress={close} />
      </View>
      <Animated.ScrollView
        contentContainerStyle={[styles.content, { paddingBottom }]}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
          useNativeDriver: true,
        })}
        scrollEventThrottle={16}
      >
        {children}
      </Animated.ScrollView>
      {foot && <View style={[styles.foot, { paddingBottom }]}>{foot}</View>}
      {isBusy && <LoadingOverlay styles={styles.veil} />}
    </View>
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: surface.ground },
  backdrop: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  bar: { alignItems: 'flex-start', padding: space.xs },
  content: { flexGrow: 1, gap: space.m, paddingHorizontal: space.l },
  foot: { gap: space.s, paddingHorizontal: space.l, paddingTop: space.m },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: surface.veil },
});

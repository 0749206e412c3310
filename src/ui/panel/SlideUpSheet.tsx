import { type ReactElement, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import {
  Animated,
  Easing,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { getTheme, hh } from '@/core/Theme';
import { useBackHandler } from '@/core/useBackHandler';
import { Strings } from '@/i18n/Strings';

const SLIDE_MS = 300;

interface SlideUpSheetProps {
  children?: ReactNode;
  /** Runs when the sheet has slid out. */
  close?: () => void;
  titleStyle?: StyleProp<ViewStyle>;
  titleComponent?: ReactElement;
  rightButton?: ReactElement;
  showHeader?: boolean;
  dismissByPressCover?: boolean;
  /** Without it the screen above the sheet stays bright. */
  mask?: boolean;
}

/** A sheet that comes up over the screen and goes down again when the screen above it is pressed. */
export const SlideUpSheet = (props: SlideUpSheetProps) =>
  props.children ? <Sheet {...props} /> : null;

function Sheet({
  children,
  close,
  titleStyle,
  titleComponent,
  rightButton,
  showHeader = true,
  dismissByPressCover = true,
  mask = true,
}: SlideUpSheetProps) {
  const shown = useRef(new Animated.Value(0)).current;
  const isLeaving = useRef(false);

  function slide(toValue: 0 | 1, onDone?: () => void) {
    Animated.timing(shown, {
      toValue,
      duration: SLIDE_MS,
      easing: toValue ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic),
      useNativeDriver: true,
    }).start(({ finished }) => finished && onDone?.());
  }
  const come = useEffectEvent(() => slide(1));
  useEffect(() => come(), []);

  function leave() {
    if (isLeaving.current) return;
    isLeaving.current = true;
    slide(0, close);
  }
  useBackHandler(() => {
    if (dismissByPressCover) leave();
    return dismissByPressCover;
  });

  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [hh / 2, 0] });
  return (
    <View style={styles.layer}>
      {mask && <Animated.View style={[styles.mask, { opacity: shown }]} />}
      <Pressable
        role={dismissByPressCover ? 'button' : undefined}
        aria-label={Strings.likeTabs_close}
        disabled={!dismissByPressCover}
        onPress={leave}
        style={styles.above}
      />
      <Animated.View
        style={[styles.sheet, titleStyle, { opacity: shown, transform: [{ translateY }] }]}
      >
        {showHeader && (
          <View style={styles.header}>
            {titleComponent}
            <View style={styles.button}>{rightButton}</View>
          </View>
        )}
        {children}
      </Animated.View>
    </View>
  );
}

const { surface, radius, space } = getTheme();
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 500, elevation: 500, overflow: 'hidden' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.6)' },
  above: { flex: 1 },
  sheet: {
    overflow: 'hidden',
    borderTopStartRadius: radius.l,
    borderTopEndRadius: radius.l,
    backgroundColor: surface.high,
  },
  header: { height: 48, alignItems: 'center', justifyContent: 'center' },
  button: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: space.s,
    justifyContent: 'center',
  },
});

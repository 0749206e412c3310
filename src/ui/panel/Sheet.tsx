import { type ReactNode, useRef, useState } from 'react';
import {
  Animated,
  PanResponder,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme, hh } from '@/core/Theme';
import { Entering, rising } from '../dialogs/Entrance';
import { textStyles } from '../textStyles';
import { CloseSheet, Grabber } from './headParts';

interface SheetProps {
  title?: string;
  description?: string;
  /** Replaces both. */
  head?: ReactNode;
  /** A button at the start of the head, opposite the close button. */
  start?: ReactNode;
  /** Precedes the × at the end of the head. */
  end?: ReactNode;
  headStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  /** Adds the ×, and closing by a pull. Without it only the opener can close the sheet. */
  close?: () => void;
  /** The name of the × for screen readers. */
  closeLabel?: string;
  style?: StyleProp<ViewStyle>;
  /** Does not scroll. */
  foot?: ReactNode;
  children?: ReactNode;
}

/** A sheet closes when it is pulled this far or fast (points per millisecond). */
const FAR = 96;
const FAST = 0.6;

/**
 * The common sheet for options, reports, topics, filters and settings. It stands in a lightbox, which keeps the focus
 * and closes it by the back key or a press outside. `SlideUpSheet` does the same over a part of a screen.
 */
export function Sheet({
  title,
  description,
  head,
  start,
  end,
  headStyle,
  titleStyle,
  descriptionStyle,
  close,
  closeLabel,
  style,
  foot,
  children,
}: SheetProps) {
  const { y, panHandlers } = usePull(close);
  const { bottom } = useSafeAreaInsets();
  const atFoot = { paddingBottom: space.l + bottom };
  return (
    <View style={styles.screen}>
      <Entering entrance={rising} settles style={styles.entering}>
        <Animated.View style={[styles.sheet, style, { transform: [{ translateY: y }] }]}>
          <View {...panHandlers} style={[styles.head, headStyle]}>
            <Grabber />
            {head}
            {!head && title && (
              <Text
                role="heading"
                numberOfLines={2}
                style={[textStyles.title, styles.centred, titleStyle]}
              >
                {title}
              </Text>
            )}
            {!head && description && (
              <Text style={[textStyles.small, styles.centred, descriptionStyle]}>
                {description}
              </Text>
            )}
            <View style={styles.start}>{start}</View>
            <View style={styles.end}>
              {end}
              {close && <CloseSheet label={closeLabel} onPress={close} />}
            </View>
          </View>
          <ScrollView
            style={styles.scroll}
            contentContainerStyle={[styles.content, foot ? styles.aboveFoot : atFoot]}
          >
            {children}
          </ScrollView>
          {foot && <View style={[styles.foot, atFoot]}>{foot}</View>}
        </Animated.View>
      </Entering>
    </View>
  );
}

/** The head follows the finger downwards, and may return. */
function usePull(close?: () => void) {
  const y = useRef(new Animated.Value(0)).current;
  const closing = useRef(close);
  closing.current = close;
  const [{ panHandlers }] = useState(() => {
    const back = () => Animated.spring(y, { toValue: 0, useNativeDriver: true }).start();
    return PanResponder.create({
      // Its content may move sideways.
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        closing.current !== undefined && dy > Math.max(6, Math.abs(dx)),
      onPanResponderMove: (_, { dy }) => y.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy, vy }) =>
        dy > FAR || vy > FAST ? closing.current?.() : back(),
      onPanResponderTerminate: back,
    });
  });
  return { y, panHandlers };
}

const { surface, radius, space, touch } = getTheme();
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  entering: { pointerEvents: 'box-none' },
  sheet: {
    maxHeight: hh * 0.92,
    overflow: 'hidden',
    borderTopStartRadius: radius.xl,
    borderTopEndRadius: radius.xl,
    backgroundColor: surface.high,
  },
  head: {
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: touch + space.m,
    paddingTop: space.l,
    paddingBottom: space.s,
    userSelect: 'none',
  },
  centred: { textAlign: 'center' },
  start: { position: 'absolute', start: space.s, top: space.m },
  end: { position: 'absolute', end: space.s, top: space.m, flexDirection: 'row' },
  scroll: { flexGrow: 0 },
  content: { gap: space.m, paddingHorizontal: space.l, paddingTop: space.s },
  aboveFoot: { paddingBottom: space.l },
  foot: { paddingHorizontal: space.l, paddingTop: space.m },
});

import { type ReactNode, useRef, useState } from 'react';
import { Animated, PanResponder, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme, hh } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Entering, rising } from '../dialogs/Entrance';
import { Icon } from '../Icon';
import { Tappable } from '../Tappable';
import { textStyles } from '../textStyles';

interface SheetProps {
  title: string;
  close: () => void;
  children: ReactNode;
}

/** Pulled so far, or thrown so fast (points a millisecond), the sheet goes. */
const FAR = 96;
const FAST = 0.6;

/** Options, filters, settings: it stands at the lower edge of a lightbox, and can be pulled down. */
export function Sheet({ title, close, children }: SheetProps) {
  const y = useRef(new Animated.Value(0)).current;
  const closing = useRef(close);
  closing.current = close;
  const [finger] = useState(() => {
    const back = () => Animated.spring(y, { toValue: 0, useNativeDriver: true }).start();
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dy }) => dy > 6,
      onPanResponderMove: (_, { dy }) => y.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy, vy }) =>
        dy > FAR || vy > FAST ? closing.current() : back(),
      onPanResponderTerminate: back,
    });
  });
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <Entering entrance={rising} settles style={styles.entering}>
        <Animated.View style={[styles.sheet, { transform: [{ translateY: y }] }]}>
          <View {...finger.panHandlers} style={styles.head}>
            <View style={styles.grabber} />
            <Text role="heading" numberOfLines={2} style={[textStyles.title, styles.title]}>
              {title}
            </Text>
            <Tappable aria-label={Strings.likeTabs_close} onPress={close} style={styles.close}>
              <Icon name="icon_close" size={20} color={text.quiet} />
            </Tappable>
          </View>
          <ScrollView
            style={styles.scroll}
            contentContainerStyle={[styles.content, { paddingBottom: space.xl + bottom }]}
          >
            {children}
          </ScrollView>
        </Animated.View>
      </Entering>
    </View>
  );
}

const { surface, radius, space, text, touch } = getTheme();
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  entering: { pointerEvents: 'box-none' },
  sheet: {
    borderTopStartRadius: radius.xl,
    borderTopEndRadius: radius.xl,
    backgroundColor: surface.high,
  },
  head: {
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: touch + space.m,
    paddingTop: space.m,
    userSelect: 'none',
  },
  grabber: {
    position: 'absolute',
    top: space.s,
    width: 40,
    height: 4,
    borderRadius: radius.round,
    backgroundColor: text.faint,
  },
  title: { textAlign: 'center' },
  close: {
    position: 'absolute',
    end: space.s,
    top: space.m,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  scroll: { flexGrow: 0, maxHeight: hh * 0.8 },
  content: { gap: space.m, paddingHorizontal: space.l, paddingTop: space.s },
});

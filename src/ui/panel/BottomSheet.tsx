import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '../textStyles';

interface BottomSheetProps {
  title: string;
  /** Read once, when the sheet comes. */
  options: readonly string[];
  /** Receives the option's place, from 0 on. */
  selected: (index: number) => void;
  close: () => void;
}

/** A few things to choose from; a press anywhere else closes it. Stands in a transparent modal of its caller. */
export function BottomSheet({ title, options, selected, close }: BottomSheetProps) {
  const [rows] = useState(options);
  const translateY = useRef(new Animated.Value(150)).current;
  useEffect(() => {
    Animated.spring(translateY, {
      toValue: 0,
      tension: 40,
      friction: 10,
      useNativeDriver: true,
    }).start();
  }, [translateY]);

  return (
    <Pressable aria-label={Strings.likeTabs_close} onPress={close} style={styles.layer}>
      <Animated.View style={[styles.sheet, { transform: [{ translateY }] }]}>
        <Text role="heading" style={[textStyles.small, styles.title]}>
          {title}
        </Text>
        {rows.map((row, index) => (
          <Pressable
            key={row}
            role="button"
            onPress={() => selected(index)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <Text style={textStyles.body}>{row}</Text>
          </Pressable>
        ))}
      </Animated.View>
    </Pressable>
  );
}

const { surface, space, radius, touch } = getTheme();
const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.3)' },
  sheet: {
    paddingTop: space.l,
    paddingBottom: space.xl,
    borderTopStartRadius: radius.xl,
    borderTopEndRadius: radius.xl,
    backgroundColor: surface.high,
  },
  title: { paddingHorizontal: space.l, paddingBottom: space.s },
  row: { minHeight: touch, justifyContent: 'center', paddingHorizontal: space.l },
  pressed: { backgroundColor: surface.fill },
});

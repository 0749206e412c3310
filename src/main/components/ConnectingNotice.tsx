import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { isIOS } from '@/platform/os';
import { Spinner } from '@/ui/Spinner';
import { textStyles } from '@/ui/textStyles';
import { useIsConnecting } from '../state/databaseOnline';

/** A usual start is online before this, and nothing flashes by. */
const PATIENCE_MS = 1500;

/** Says that what the page shows may be old. */
export const ConnectingNotice = () => useIsConnecting() && <Notice />;

function Notice() {
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: 1,
      delay: PATIENCE_MS,
      duration: getTheme().motion.calm,
      useNativeDriver: true,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity]);
  const { top } = useSafeAreaInsets();
  return (
    <Animated.View
      role="status"
      style={[styles.strip, { top: Math.max(top, isIOS ? 30 : 15), opacity }]}
    >
      <Spinner size={14} color={getTheme().text.quiet} />
      <Text style={textStyles.small}>{Strings.connecting}</Text>
    </Animated.View>
  );
}

const { space, surface, radius } = getTheme();
const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    alignSelf: 'center',
    width: 180,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: surface.high,
    pointerEvents: 'none',
  },
});

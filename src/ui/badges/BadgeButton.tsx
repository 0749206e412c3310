import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { Navigator } from '@/platform/navigator/types';
import { readAsOne } from '@/platform/spoken';
import { Tappable } from '../Tappable';

interface BadgeButtonProps {
  /** For screen readers: badges show only pictures and numbers. */
  label: string;
  opens: 'views.VipBadgeLevelView' | 'views.GLevelView';
  title: string;
  /** Without it the badge can't be pressed. */
  navigator?: Navigator;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A level badge, which opens the page about its level. */
export function BadgeButton({ label, opens, title, navigator, style, children }: BadgeButtonProps) {
  if (!navigator)
    return (
      <View {...readAsOne} role="img" aria-label={label} style={style}>
        {children}
      </View>
    );
  const open = () =>
    navigator.push({ screen: opens, title, navigatorStyle: { navBarHidden: false } });
  return (
    <Tappable
      aria-label={label}
      onPress={open}
      hitSlop={{ top: AROUND, bottom: AROUND }}
      style={style}
    >
      {children}
      <View style={styles.touch} />
    </Tappable>
  );
}

/** Badges are low: the touch area extends above and below. In browsers an invisible frame takes the press. */
const AROUND = (getTheme().touch - 15) / 2;
const styles = StyleSheet.create({
  touch: { position: 'absolute', top: -AROUND, bottom: -AROUND, start: 0, end: 0 },
});

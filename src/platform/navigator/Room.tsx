import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIOS } from '../os';

/** The app's part of the window. Android draws its own buttons over the lower edge, where no press reaches the app. */
export function Room({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const within = useMemo(() => ({ ...insets, bottom: 0 }), [insets]);
  if (isIOS) return children;
  return (
    <SafeAreaInsetsContext value={within}>
      <View style={[styles.room, { marginBottom: insets.bottom }]}>{children}</View>
    </SafeAreaInsetsContext>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });

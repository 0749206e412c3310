import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { CloseSheet } from '@/ui/panel/headParts';

interface PaywallPageProps {
  close: () => void;
  isBusy: boolean;
  /** Lies behind it all. */
  backdrop: ReactNode;
  /** Stays in view below what scrolls. */
  foot?: ReactNode;
  children: ReactNode;
}

/** A paywall that fills the screen: the way out above, what is sold below it. */
export function PaywallPage({ close, isBusy, backdrop, foot, children }: PaywallPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const paddingBottom = Math.max(bottom, space.l);
  return (
    <View style={styles.page}>
      {backdrop}
      <View style={[styles.bar, { marginTop: top }]}>
        <CloseSheet onPress={close} />
      </View>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>
        {children}
      </ScrollView>
      {foot && <View style={[styles.foot, { paddingBottom }]}>{foot}</View>}
      {isBusy && <LoadingOverlay styles={styles.veil} />}
    </View>
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: surface.ground },
  bar: { alignItems: 'flex-start', padding: space.xs },
  content: { flexGrow: 1, gap: space.m, paddingHorizontal: space.l },
  foot: { gap: space.s, paddingHorizontal: space.l, paddingTop: space.m },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: surface.veil },
});

/*
 * Lays out a scene with a close button on top and a scrolling, centred column below it: heading,
 * text, then the caller's children. It keeps no state and knows nothing about leaving: the button
 * just runs `onClose`, so each screen does its own clean-up and navigation there.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme, PaddingBottom } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { BarButton } from '@/ui/navbar/BarButton';
import { SceneContainer } from '@/ui/SceneContainer';
import { centred, textStyles } from '@/ui/textStyles';

interface StageProps {
  title: string;
  text: string;
  onClose: () => void;
  children: ReactNode;
}

/** The frame of each step around a random chat. */
export function Stage({ title, text, onClose, children }: StageProps) {
  // The bar is drawn here rather than by the navigator, so it pads itself by the top inset to keep
  // the button clear of the status bar.
  const { top } = useSafeAreaInsets();
  return (
    <SceneContainer>
      <View style={[styles.bar, { paddingTop: top }]}>
        <BarButton label={Strings.likeTabs_close} onPress={onClose}>
          <Icon name="icon_close" />
        </BarButton>
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" style={[textStyles.display, centred]}>
          {title}
        </Text>
        <Text style={[textStyles.body, centred]}>{text}</Text>
        {children}
      </ScrollView>
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingHorizontal: space.s },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.xl,
    paddingBottom: PaddingBottom + space.l,
  },
});

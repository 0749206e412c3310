/*
 * Draws a bar with a close button, a title in the middle and an empty box at the end. The caller
 * decides what back does, so the same button can go one step back or close the screen.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { BarButton } from '@/ui/navbar/BarButton';
import { textStyles } from '@/ui/textStyles';

interface ProfileStepNavbarProps {
  title?: string;
  back: () => void;
}

/** The bar of a screen with several steps: title and back button. */
export function ProfileStepNavbar({ title, back }: ProfileStepNavbarProps) {
  // The bar pads itself by the safe area, which keeps the button and title clear of the status bar
  // or a notch.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <BarButton label={Strings.likeTabs_close} onPress={back}>
        <Icon name="icon_close" />
      </BarButton>
      <Text role="heading" numberOfLines={1} style={[textStyles.title, styles.title]}>
        {title}
      </Text>
      <View style={styles.side} />
    </View>
  );
}

const { space, touch } = getTheme();
/**
 * The empty side box balances the button at the start. Without it the title would be centred in
 * the remaining width and sit off the middle.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: space.xs },
  title: { flex: 1, textAlign: 'center' },
  side: { width: touch },
});

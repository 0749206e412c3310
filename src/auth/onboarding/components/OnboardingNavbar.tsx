/*
 * Draws the top bar of the onboarding as three parts in a row: back button, title and skip button.
 * Both side parts are laid out even when their button is absent, which keeps the title in place
 * from step to step. The bar holds no state and leaves the moves to `back` and `skip`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { BAR_HEIGHT } from '@/platform/navigator/NavBar';
import { IconButton } from '@/ui/IconButton';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface OnboardingNavbarProps {
  navTitle?: string;
  /**
   * Decides alone whether the skip button is drawn; passing `skip` without it shows nothing.
   */
  canSkipStep?: boolean;
  /**
   * The back button is there unless this is true, so a step that must not be left backwards has to
   * say so.
   */
  shouldNotShowBack?: boolean;
  back?: () => void;
  skip?: () => void;
}

/** The bar over every question: back, what it is about, and a way past it. */
export function OnboardingNavbar({
  navTitle = Strings.settingPersonalInfo,
  canSkipStep = false,
  shouldNotShowBack = false,
  back,
  skip,
}: OnboardingNavbarProps) {
  // The height of the status bar or notch becomes padding, so the bar's ground reaches the
  // screen's edge while its content stays below.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <View style={styles.side}>
        {!shouldNotShowBack && <IconButton icon="icon_back" label={Strings.back} onPress={back} />}
      </View>
      <Text role="heading" numberOfLines={2} style={[textStyles.title, styles.title]}>
        {navTitle}
      </Text>
      <View style={[styles.side, styles.end]}>
        {canSkipStep && (
          <Tappable aria-label={Strings.skip} onPress={skip} style={styles.skip}>
            <Text style={[textStyles.body, styles.quiet]}>{Strings.skip}</Text>
          </Tappable>
        )}
      </View>
    </View>
  );
}

const { space, touch, text } = getTheme();
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  side: { minWidth: 64, minHeight: BAR_HEIGHT, justifyContent: 'center' },
  end: { alignItems: 'flex-end' },
  skip: { minHeight: touch, justifyContent: 'center', paddingHorizontal: space.s },
  quiet: { color: text.quiet },
  title: { flex: 1, lineHeight: 22, textAlign: 'center' },
});

/*
 * Builds the dialog that follows the light: the member's face with the ring on, a sentence with
 * the spotlight's total time, and a single button to confirm. `SpotlightLight` calls `show` when
 * its animation is over.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { textStyles } from '@/ui/textStyles';
import { getTotalTime } from '../state/spotlight';
import { SpotlightFace } from './SpotlightFace';

const Content = () => (
  <View style={styles.content}>
    <SpotlightFace isOn />
    <Text style={[textStyles.body, styles.text]}>
      {Strings.formatString(Strings.spotlighting_dialog_desc, getTotalTime())}
    </Text>
  </View>
);

/** Greets the member in the light. What they are asked about becoming public comes first. */
export const SpotlightPurchasedDialog = {
  show: (navigator: Navigator) =>
    new DialogBuilder(navigator, {
      name: 'SpotlightPurchased',
      title: Strings.spotlighting_dialog_title,
      // A function, so the content is created when the dialog asks for it rather than when `show`
      // is called.
      messageLayout: () => <Content />,
      singleAction: { text: Strings.spotlighting_dialog_confirm },
    }).showNext(),
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: getTheme().space.l, margin: getTheme().space.m },
  text: { textAlign: 'center' },
});

/*
 * Draws a narrow gradient button with a picture and no text, which opens the donation dialog;
 * `label` carries its words, and `tell` is only handed on so that the dialog can report the
 * outcome.
 */
import { StyleSheet } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import type { Tell } from '@/ui/useTell';
import { showDonation } from './ClanDonationDialog';

export const ClanDonateButton = ({ navigator, tell }: { navigator: Navigator; tell: Tell }) => (
  <LinearGradientButton
    label={Strings.clanHint}
    image={ImageAssets.icon_new_add}
    imageStyle={styles.sign}
    backgroundStyle={styles.button}
    action={() => showDonation(navigator, tell)}
  />
);

const styles = StyleSheet.create({
  button: { width: 56 },
  sign: { width: 24, height: 24 },
});

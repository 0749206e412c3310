/*
 * Opens a dialog about one badge, with a single button to close it. The badge is spread into Award
 * as its props, and Award lays out the picture, name and description for the dialog.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { ImageAssets } from '@/ui/images';
import { dusk } from '@/ui/light';
import { textStyles } from '@/ui/textStyles';
import type { HonorBadge } from './BadgeGrid';

/** Tells what a badge was awarded for. */
export const showHonorBadge = (badge: HonorBadge, navigator: Navigator) =>
  new DialogBuilder(navigator)
    .setMessage(badge.name)
    .setMessageLayout(() => <Award {...badge} />)
    .addSingleAction({ text: Strings.likeTabs_close })
    .setCancelable(true)
    .show();

/**
 * A badge without an image, or with an empty one, gets the default picture.
 */
const Award = ({ image, name, description }: HonorBadge) => (
  <View style={styles.award}>
    <View style={styles.light} />
    <Image source={image ? { uri: image } : ImageAssets.image_badge_default} style={styles.badge} />
    <Text role="heading" style={[textStyles.large, styles.words]}>
      {name}
    </Text>
    <Text style={[textStyles.body, styles.words]}>{description}</Text>
  </View>
);

const { space } = getTheme();
/**
 * The light comes first in Award and is absolute, so the rest is drawn over it; its centre lies 62
 * below the top, from -88 + 300 / 2.
 */
const styles = StyleSheet.create({
  award: { alignItems: 'center', gap: space.s, padding: space.xl },
  light: { position: 'absolute', top: -88, width: 300, height: 300, ...dusk },
  badge: { width: 74, height: 74, marginBottom: space.s },
  words: { textAlign: 'center' },
});

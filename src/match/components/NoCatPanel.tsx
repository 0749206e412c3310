/*
 * Fills the middle of the match tab with a round picture, a title and a text, both taken from the
 * user's noCatConfig.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme, isSmallScreen } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { Ember } from './Ember';

/** Explains the match tab where the service replaces the cat and the faces. */
export function NoCatPanel() {
  // Without a user or config both are undefined, and the texts render empty.
  const { title, desc } = useUser()?.noCatConfig ?? {};
  return (
    <View style={styles.panel}>
      <Ember />
      <Image source={ImageAssets.img_dialog_mobile} style={styles.picture} />
      <Text role="heading" style={[textStyles.large, styles.title]}>
        {title}
      </Text>
      <Text style={[textStyles.body, styles.text]}>{desc}</Text>
    </View>
  );
}

const isSmall = isSmallScreen();
const { space } = getTheme();
/**
 * Half of this is the corner radius, which makes the square a circle: 100 gives 50, 140 gives 70.
 */
const PICTURE = isSmall ? 100 : 140;
/**
 * The size 18 goes to the title on small screens and to the text on others; a false spread adds
 * nothing, so the shared style stays.
 */
const styles = StyleSheet.create({
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xl,
    paddingHorizontal: space.xl,
  },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  title: { textAlign: 'center', ...(isSmall && { fontSize: 18, lineHeight: 26 }) },
  text: { textAlign: 'center', ...(!isSmall && { fontSize: 18, lineHeight: 26 }) },
});

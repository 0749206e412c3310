/*
 * Draws a pressable card with a stretched picture as its ground, words at the start and, where the
 * screen is wide enough, a button label at the end. The picture and its shading lie together in
 * one absolutely filled layer, so a right-to-left layout mirrors both at once and the dark side
 * stays under the words. The constants below the component are set while the module loads, before
 * a render reads them.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { isRightToLeft } from '@/platform/lang';
import { ImageAssets, type PictureName } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface EntryCardProps {
  /**
   * The name indexes ImageAssets; the excluded one is refused at compile time.
   */
  picture: Exclude<PictureName, 'hello_sent'>;
  subtitle: string;
  title: string;
  /**
   * Left out below 360 points of width, so the title and subtitle have to make sense without it.
   */
  button: string;
  onPress: () => void;
}

/** An invitation at the head of a list. */
export const EntryCard = ({ picture, subtitle, title, button, onPress }: EntryCardProps) => (
  <Tappable onPress={onPress} style={styles.card}>
    <View style={[styles.ground, isRightToLeft() && styles.turned]}>
      <Image source={ImageAssets[picture]} resizeMode="stretch" style={styles.picture} />
      <LinearGradient
        colors={shade}
        start={{ x: 0.55, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.ground}
      />
    </View>
    <View style={styles.texts}>
      <Text style={[textStyles.small, styles.subtitle]}>{subtitle}</Text>
      <Text numberOfLines={2} style={textStyles.title}>
        {title}
      </Text>
    </View>
    {hasRoom && <Text style={styles.button}>{button}</Text>}
  </Tappable>
);

/** On narrower screens the button would cover the picture's motif. The whole card can be pressed. */
const hasRoom = ww >= 360;
/** Darkens the picture below the words. */
const shade = ['rgba(40,8,30,0.52)', 'rgba(40,8,30,0)'] as const;
/**
 * Read once at load, so the styles keep these values for as long as the module lives.
 */
const { space, radius } = getTheme();
const styles = StyleSheet.create({
  card: {
    minHeight: 96,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    margin: space.l,
    marginTop: space.s,
    padding: space.l,
    borderRadius: radius.l,
    overflow: 'hidden',
  },
  ground: StyleSheet.absoluteFill,
  picture: { width: '100%', height: '100%' },
  turned: { transform: [{ scaleX: -1 }] },
  // The picture's motif is beside them.
  texts: { width: '52%', alignItems: 'flex-start' },
  subtitle: { color: 'white' },
  button: {
    ...textStyles.strong,
    marginStart: 'auto',
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.round,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
});

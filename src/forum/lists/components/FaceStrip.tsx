import { LinearGradient } from 'expo-linear-gradient';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Avatar } from '@/ui/Avatar';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface Face {
  key: unknown;
  picture: ImageSourcePropType;
  text?: string;
  onPress: () => void;
}

/** Who can be heard now, side by side. One alone is no strip. */
export const FaceStrip = ({ title, faces }: { title: string; faces: readonly Face[] }) =>
  faces.length > 1 && (
    <View style={styles.strip}>
      <Text role="heading" style={[textStyles.small, styles.title]}>
        {title}
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {faces.map(({ key, picture, text, onPress }) => (
          <Tappable key={String(key)} aria-label={text} onPress={onPress} style={styles.person}>
            <LinearGradient colors={RING} style={styles.ring}>
              <View style={styles.gap}>
                <Avatar source={picture} size={56} />
              </View>
            </LinearGradient>
            <View style={styles.wave}>
              <Image source={ImageAssets.soundWave_play_white} style={styles.wavePicture} />
            </View>
            <Text numberOfLines={1} style={[textStyles.caption, styles.name]}>
              {text}
            </Text>
          </Tappable>
        ))}
      </ScrollView>
    </View>
  );

const RING = ['#FF64A7', '#8B57D9'] as const;
const { space, radius, surface, text: colour } = getTheme();
const styles = StyleSheet.create({
  strip: { gap: space.s, paddingTop: space.m },
  title: { alignSelf: 'flex-start', paddingHorizontal: space.l },
  row: { gap: space.s, paddingHorizontal: space.m },
  person: { width: 72, alignItems: 'center' },
  ring: { borderRadius: radius.round, padding: 2 },
  gap: { padding: 2, borderRadius: radius.round, backgroundColor: surface.ground },
  wave: {
    marginTop: -10,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: '#C4509F',
  },
  wavePicture: { width: 12, height: 10 },
  name: { maxWidth: '100%', marginTop: space.xs, color: colour.normal },
});

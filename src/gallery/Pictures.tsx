/*
 * Walks over the keys of `ImageAssets` and shows each picture above its name, so a newly added
 * asset appears here by itself.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ImageAssets, pictureNamed } from '@/ui/images';

/** Every built-in picture at its own size, the large ones no wider than the screen. */
export default function Pictures() {
  return (
    <ScrollView contentContainerStyle={styles.wall}>
      {Object.keys(ImageAssets).map((name) => (
        <View key={name} style={styles.cell}>
          <Image source={pictureNamed(name)} style={styles.picture} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

const { space, type, text } = getTheme();
/**
 * The picture has no width or height, so a bundled image takes its own size. `maxWidth` is needed
 * on the cell as well, because the picture's percentage is measured against the cell, and
 * `contain` keeps the proportions when the width is cut.
 */
const styles = StyleSheet.create({
  wall: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', padding: space.s },
  cell: { maxWidth: '100%', padding: space.s, gap: space.xs, alignItems: 'center' },
  picture: { maxWidth: '100%', resizeMode: 'contain' },
  name: { color: text.quiet, fontSize: type.caption },
});

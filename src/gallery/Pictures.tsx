import { FlatList, Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ImageAssets } from '@/ui/images';

const names = Object.keys(ImageAssets).filter((name) => name !== 'hello_sent');

/** Every built-in picture at its own size, the large ones no wider than the screen. */
export default function Pictures() {
  return (
    <FlatList
      data={names}
      numColumns={1}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <Image
            source={ImageAssets[item as keyof typeof ImageAssets] as ImageSourcePropType}
            style={styles.picture}
          />
          <Text style={styles.name}>{item}</Text>
        </View>
      )}
    />
  );
}

const { space, type, text } = getTheme();
const styles = StyleSheet.create({
  row: { padding: space.m, gap: space.s, alignItems: 'center' },
  picture: { maxWidth: '100%', resizeMode: 'contain' },
  name: { color: text.quiet, fontSize: type.caption },
});

import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { dropFirstPicture } from '@/platform/launch';
import { readAsOne } from '@/platform/spoken';
import { ImageAssets } from '@/ui/images';

/** Shown while the app starts. In a browser the page itself shows the same before (`public/index.html`). */
export function LaunchView() {
  // The first screen may come before this picture has.
  useEffect(() => dropFirstPicture, []);
  return (
    <View style={styles.screen}>
      <Image
        {...readAsOne}
        source={ImageAssets.gif_launch_screen}
        aria-label="Orlem"
        onLoad={dropFirstPicture}
        style={styles.picture}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getTheme().olNight,
  },
  picture: { width: 125, height: 147, marginBottom: 250 },
});

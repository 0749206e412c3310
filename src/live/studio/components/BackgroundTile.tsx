/*
 * Shows the picture held by the studio's background, with a button over it to remove it, or else a
 * tile of the same size to choose one. The tile keeps no state of its own: both presses go
 * straight to the background, whose state then decides what is drawn.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { readAsOne } from '@/platform/spoken';
import { IconButton } from '@/ui/IconButton';
import { ImageAssets } from '@/ui/images';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { Studio } from '../state/createStudio';

/** The room's background, or a button to choose one. */
export function BackgroundTile({ background }: Pick<Studio, 'background'>) {
  const { picture, isChecked } = background.use();
  const label = Strings.startStreamingSettingView_channelBackground;
  // A picture shows whether or not `isChecked` is set. Only the empty tile waits for it, with a
  // spinner and without taking presses, so that nobody chooses before it is known whether there is
  // a picture.
  if (picture)
    return (
      <View style={styles.tile}>
        <Image
          {...readAsOne}
          source={{ uri: picture.url }}
          aria-label={label}
          style={styles.picture}
        />
        <IconButton
          icon="icon_close"
          size={16}
          label={Strings.removeProfilePicture}
          onPress={background.remove}
          style={styles.remove}
        />
      </View>
    );
  return (
    <Tappable
      aria-label={label}
      aria-busy={!isChecked}
      disabled={!isChecked}
      onPress={background.choose}
      style={[styles.tile, styles.empty]}
    >
      {isChecked ? (
        <Image source={ImageAssets.icon_new_add} style={styles.add} />
      ) : (
        <Spinner size={24} color={text.quiet} />
      )}
      <Text style={[textStyles.caption, styles.label]}>{label}</Text>
    </Tappable>
  );
}

const { space, radius, surface, text, touch } = getTheme();
/**
 * `remove` is as large as a touch area although its icon measures 16, so that it is easy to hit.
 * `start` puts it on the right in right-to-left layouts.
 */
const styles = StyleSheet.create({
  tile: { width: 104, height: 160, overflow: 'hidden', borderRadius: radius.l },
  picture: { width: '100%', height: '100%', backgroundColor: surface.fill },
  remove: {
    position: 'absolute',
    start: 0,
    top: 0,
    width: touch,
    height: touch,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    padding: space.s,
    backgroundColor: surface.raised,
  },
  add: { width: 24, height: 24 },
  label: { textAlign: 'center' },
});

/*
 * Draws the picture at the head of the form with an edit badge on its corner. The whole area is
 * one button, so the badge needs no handler.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import type { RegisteredPictures } from '../state/RegisteredPictures';

interface FormPictureProps {
  pictures?: RegisteredPictures;
  onPress: () => void;
}

/** The newcomer's picture at the head of the form. */
export function FormPicture({ pictures, onPress }: FormPictureProps) {
  // Any missing link in this chain, from pictures down to url, gives undefined, and the bundled
  // pic2 is shown instead.
  const uri = pictures?.blur?.clear?.thumb?.url;
  return (
    <Tappable aria-label={Strings.pickProfilePicture} onPress={onPress} style={styles.target}>
      <Image source={uri ? { uri } : ImageAssets.pic2} style={styles.picture} />
      <View style={styles.edit}>
        <Icon name="icon_edit" size={18} />
      </View>
    </Tappable>
  );
}

/**
 * A window 320 wide gets a side of 100, one of 321 gets 140. Worked out once when the module
 * loads, so a later change of width does not alter it.
 */
const SIDE = ww <= 320 ? 100 : 140;
const { olBlue, surface, radius } = getTheme();
const styles = StyleSheet.create({
  target: { alignSelf: 'center' },
  picture: {
    width: SIDE,
    height: SIDE,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  edit: {
    position: 'absolute',
    end: 4,
    bottom: 4,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: olBlue,
  },
});

/*
 * Fills the screen with the picture pager on black and lays a close button over it.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme, hh, isIphoneX } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { IconButton } from '@/ui/IconButton';
import { PicturePager } from '../PicturePager';

/** A member's pictures on the whole screen. */
export default function OLImageViewer({
  dismiss,
  ...pictures
}: ScreenProps<'views.OLImageViewer'>) {
  // `pictures` holds all the props but `dismiss`, including the navigator that the pager needs.
  // `dismiss` serves twice: for the close button, and as `leave`, so that the viewer is gone
  // before an offer opens.
  return (
    <View style={styles.viewer}>
      <PicturePager {...pictures} isWhole height={hh} leave={dismiss} />
      <IconButton
        icon="icon_close"
        label={Strings.likeTabs_close}
        onPress={dismiss}
        style={styles.close}
      />
    </View>
  );
}

const { radius } = getTheme();
const styles = StyleSheet.create({
  viewer: { flex: 1, alignSelf: 'stretch', backgroundColor: 'black' },
  close: {
    position: 'absolute',
    top: isIphoneX() ? 50 : 34,
    start: 12,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});

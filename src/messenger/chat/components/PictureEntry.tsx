/*
 * Shows a picture from the sender's own file or from the server's addresses, and opens it in a
 * full-screen viewer. While it is being sent, a veil with the percentage lies over it and a cross
 * cancels the upload through the model.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useChat } from '../ChatContext';
import { ownFile } from '../state/ChatMessage';
import { usePictureRatio } from '../state/usePictureRatio';
import { PICTURE_SIDE } from './bubbleStyles';
import type { EntryProps } from './EntryProps';

/** A picture, and while it is on its way how far it has come. */
export function PictureEntry({ message }: EntryProps) {
  const { model, navigator } = useChat();
  // The percentage is rounded down, so 0.996 reads 99 % and 100 % appears only at the very end.
  const { _id, picture, sending, progress = 0 } = message;
  const image = ownFile(message);
  // The own file comes first, so the picture doesn't wait for the server. The bubble then prefers
  // the medium size, and the viewer below prefers the normal one; each falls back to the other.
  const shown = image ?? picture?.clear?.medium?.url ?? picture?.clear?.normal?.url;
  // The veil uses this form too, which makes it cover the picture exactly at any ratio.
  const form = [styles.picture, { aspectRatio: usePictureRatio(shown) }];
  const whole = image ?? picture?.clear?.normal?.url ?? shown;
  // Any sending state blocks the viewer, a failed one included, but the veil and cross belong to
  // 'pending' alone. The cross sits beside the picture's button, not inside it, because that
  // button is disabled during the upload.
  return (
    <View>
      <Tappable
        aria-label={Strings.picture}
        disabled={Boolean(sending) || !whole}
        onPress={() =>
          navigator.showModal({
            screen: 'views.ImageViewer',
            passProps: { previewImageUrl: whole ?? '' },
            navigatorStyle: { navBarHidden: true },
          })
        }
      >
        <Image source={{ uri: shown, cache: 'force-cache' }} style={form} />
        {sending === 'pending' && (
          <View style={[form, styles.veil]}>
            <Text style={textStyles.title}>{Math.floor(100 * progress)} %</Text>
          </View>
        )}
      </Tappable>
      {sending === 'pending' && (
        <Tappable
          aria-label={Strings.cancel}
          onPress={() => model.cancel(_id)}
          style={styles.cancel}
        >
          <View style={styles.cross}>
            <Icon name="icon_close" size={14} />
          </View>
        </Tappable>
      )}
    </View>
  );
}

const { touch, radius, surface } = getTheme();
const styles = StyleSheet.create({
  picture: {
    width: PICTURE_SIDE,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  veil: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  cancel: {
    position: 'absolute',
    top: -10,
    start: -10,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { padding: 6, borderRadius: radius.round, backgroundColor: surface.high },
});

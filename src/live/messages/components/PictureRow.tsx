/*
 * Shows a sent picture as a small square below its sender, and opens it large on a press. Two
 * separate conditions steer it: whether the room still lists the upload, and how far the loading
 * of the image has come. The image is mounted after the upload, so until then the state stays at
 * loading and the spinner turns.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { useRoom } from '../../room/useRoom';
import type { LineProps } from '../ChatLine';
import { LineText } from './LineText';

/** A picture sent to the room. During the upload only its sender sees it. */
export function PictureRow({ line }: LineProps) {
  const { pictures, navigator } = useRoom();
  const { user, message_picture_url: uri, timeStamp } = line;
  // The time stamp identifies the upload. A line without one never counts as uploading.
  const isOnItsWay = pictures.uploading.usePart(
    (all) => timeStamp !== undefined && all.includes(timeStamp),
  );
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  // Stands below the hooks, which must run in the same order on each drawing.
  if (!uri) return null;
  const enlarge = () =>
    navigator.showModal({
      screen: 'views.ImageViewer',
      navigatorStyle: { navBarHidden: true },
      passProps: { previewImageUrl: uri },
    });
  // The image is laid over the square absolutely, so the spinner or the icon stays centred while
  // both are mounted. After a failed load the press still works, as it is blocked during the
  // upload alone.
  return (
    <View style={styles.row}>
      <LineText isSpeech sender={user} />
      <Tappable
        aria-label={Strings.picture}
        aria-busy={isOnItsWay}
        disabled={isOnItsWay}
        onPress={enlarge}
        style={styles.frame}
      >
        <View style={styles.picture}>
          {state === 'loading' && <Spinner size={20} />}
          {state === 'failed' && <Icon name="icon_image" color={text.faint} />}
          {!isOnItsWay && (
            <Image
              source={{ uri, cache: 'force-cache' }}
              onLoad={() => setState('shown')}
              onError={() => setState('failed')}
              style={styles.shown}
            />
          )}
        </View>
      </Tappable>
    </View>
  );
}

const SIDE = (96 / 375) * ww;
/**
 * Both sides scale with the screen. At a width of 375 the frame is 112 and the picture 96, which
 * leaves a border of 8 all around; at 750 the border is 16.
 */
const FRAME = (112 / 375) * ww;
const { space, radius, surface, text } = getTheme();
const styles = StyleSheet.create({
  row: { alignSelf: 'flex-start', paddingHorizontal: space.s },
  frame: {
    width: FRAME,
    height: FRAME,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.s,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  picture: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: surface.raised,
  },
  shown: { position: 'absolute', width: SIDE, height: SIDE },
});

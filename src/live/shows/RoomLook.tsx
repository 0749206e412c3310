/*
 * Lays the room's effect pictures and falling items over the whole stage, without taking touches.
 * The rain brings its own background pictures, so where a video hides the rain, those go too,
 * while the host's chosen background and the interactive effect stay. RainItemsView draws its
 * items once per mount; its key is the rain's content, so changed rain starts afresh.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ww } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { useRoom } from '../room/useRoom';
import { RainItemsView } from './components/RainItemsView';

/** Effects of events and the host behind the people. Over a video, rain shows only where that is wanted. */
export default function RoomLook() {
  const { look, video } = useRoom();
  const { rainInfo, hostSelectBackground, interactiveEffect } = look.use();
  const hasVideo = video.useShown() !== undefined;
  const rainsOverVideo = useUser()?.videoStreamingConfig?.background_reward_visible;
  const { rain_type_v2, status = '', element } = interactiveEffect ?? {};
  // Without a video, the setting for rain over videos doesn't matter.
  const rain = hasVideo && !rainsOverVideo ? undefined : rainInfo;
  const pictures = [
    ...(rain?.background_image ?? []),
    hostSelectBackground,
    rain_type_v2 && element?.[status],
  ].filter((url): url is string => Boolean(url));
  return (
    <View aria-hidden style={styles.layer}>
      {pictures.map((url) => (
        <Image key={url} source={{ uri: url, cache: 'force-cache' }} style={styles.picture} />
      ))}
      {rain && <RainItemsView key={JSON.stringify(rain)} rainInfo={rain} />}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  picture: { position: 'absolute', bottom: 50, width: ww, height: ww },
});

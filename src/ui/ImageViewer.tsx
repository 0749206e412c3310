import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { getTheme, hh, isIphoneX, ww } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { FailedState } from './FailedState';
import { Icon } from './Icon';
import { LoadingOverlay } from './LoadingOverlay';
import { Tappable } from './Tappable';

const NEAREST = 4;
const NEAR = 2.5;

/** The picture's middle goes no farther than what has come into view by its size. */
const within = (way: number, scale: number, side: number) => {
  'worklet';
  const room = (Math.max(0, scale - 1) * side) / 2;
  return Math.min(room, Math.max(-room, way));
};

/** One picture on the whole screen. Two fingers or a double tap bring it nearer, one finger moves it then. */
export default function ImageViewer({
  previewImageUrl,
  navigator,
}: ScreenProps<'views.ImageViewer'>) {
  useScreenTracking('ImageViewer');
  const { gesture, style } = useZoom();
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  return (
    <GestureHandlerRootView style={styles.viewer}>
      <GestureDetector gesture={gesture}>
        <View style={styles.viewer}>
          {state === 'failed' ? (
            <FailedState retry={() => setState('loading')} />
          ) : (
            <Animated.Image
              source={{ uri: previewImageUrl }}
              aria-label={Strings.picture}
              onLoad={() => setState('shown')}
              onError={() => setState('failed')}
              resizeMode="contain"
              style={[styles.picture, style]}
            />
          )}
        </View>
      </GestureDetector>
      {state === 'loading' && <LoadingOverlay />}
      <Tappable
        aria-label={Strings.likeTabs_close}
        onPress={() => navigator.dismissModal()}
        style={styles.close}
      >
        <Icon name="icon_close" style={styles.shadow} />
      </Tappable>
    </GestureHandlerRootView>
  );
}

function useZoom() {
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  /** Where the picture was when the fingers came. */
  const before = useSharedValue({ scale: 1, x: 0, y: 0 });

  const remember = () => {
    'worklet';
    before.value = { scale: scale.value, x: x.value, y: y.value };
  };
  const zoomTo = (next: number) => {
    'worklet';
    scale.value = withTiming(next);
    if (next > 1) return;
    x.value = withTiming(0);
    y.value = withTiming(0);
  };

  const pinch = Gesture.Pinch()
    .onStart(remember)
    .onUpdate((event) => {
      scale.value = Math.min(NEAREST, before.value.scale * event.scale);
    })
    .onEnd(() => {
      if (scale.value < 1) zoomTo(1);
    });
  const pan = Gesture.Pan()
    .onStart(remember)
    .onUpdate(({ translationX, translationY }) => {
      x.value = within(before.value.x + translationX, scale.value, ww);
      y.value = within(before.value.y + translationY, scale.value, hh);
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => zoomTo(scale.value > 1 ? 1 : NEAR));

  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
  }));
  return { gesture: Gesture.Simultaneous(pinch, pan, doubleTap), style };
}

const styles = StyleSheet.create({
  viewer: { flex: 1, overflow: 'hidden', backgroundColor: getTheme().olNight },
  picture: { flex: 1 },
  close: {
    position: 'absolute',
    start: 12,
    top: isIphoneX() ? 42 : 26,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
  },
  shadow: { textShadowColor: 'black', textShadowRadius: 8 },
});

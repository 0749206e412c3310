/*
 * Draws one remote picture over the whole screen, with a zoom layer beneath a close control.
 * `useZoom` supplies two halves that belong together: the handlers go on the inner view, the
 * transform on the picture. One state decides the rest: the picture is mounted both while it loads
 * and once it is shown, and a failure swaps it for `FailedState`, whose retry mounts a new
 * picture.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { getTheme, isIphoneX } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { readAsOne } from '@/platform/spoken';
import { FailedState } from './FailedState';
import { Icon } from './Icon';
import { LoadingOverlay } from './LoadingOverlay';
import { Tappable } from './Tappable';
import { useZoom } from './useZoom';

/** A picture on the whole screen. */
export default function ImageViewer({
  previewImageUrl,
  navigator,
}: ScreenProps<'views.ImageViewer'>) {
  useScreenTracking('ImageViewer');
  const { fingers, transform } = useZoom();
  // The picture has to be mounted during 'loading' too, since its own `onLoad` and `onError` are
  // what end that state. A failed attempt followed by a good one runs loading, failed, loading,
  // shown.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  // The order of the children matters. The overlay starts 80 from the top, while the close control
  // reaches down to 42 + 56 = 98 or 26 + 56 = 82, so it has to come later to lie above the
  // overlay. It also stands outside the view with the zoom handlers.
  return (
    <View style={styles.viewer}>
      <View {...fingers} style={styles.viewer}>
        {state === 'failed' ? (
          <FailedState retry={() => setState('loading')} />
        ) : (
          <Animated.Image
            {...readAsOne}
            source={{ uri: previewImageUrl }}
            aria-label={Strings.picture}
            onLoad={() => setState('shown')}
            onError={() => setState('failed')}
            resizeMode="contain"
            style={[styles.picture, { transform }]}
          />
        )}
      </View>
      {state === 'loading' && <LoadingOverlay />}
      <Tappable
        aria-label={Strings.likeTabs_close}
        onPress={() => navigator.dismissModal()}
        style={styles.close}
      >
        <Icon name="icon_close" style={styles.shadow} />
      </Tappable>
    </View>
  );
}

/**
 * `viewer` serves both the outer and the inner view, and its hidden overflow clips the enlarged
 * picture. The 24-wide icon is centred in a box of 56, so it begins 12 + 16 = 28 from the edge.
 */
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

/*
 * Shows the member's own camera before a stream and leads on to the stream. The state from
 * useOwnCamera decides what is drawn: the video when open, an explanation with a retry when
 * missing, and just the black background while opening. The face filter button opens a panel over
 * the preview, and the go-live button, enabled only with an open camera, calls createStreaming.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { setAsyncStorageItem } from '@/core/keep';
import { quietly } from '@/core/quietly';
import { getTheme, ww } from '@/core/Theme';
import { useBackHandler } from '@/core/useBackHandler';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { abilities, VideoView } from '@/platform/calling';
import type { ScreenProps } from '@/platform/navigator/types';
import { useIsOpen } from '@/platform/navigator/useIsOpen';
import { storage } from '@/platform/storage';
import { EmptyState } from '@/ui/EmptyState';
import { IconButton } from '@/ui/IconButton';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { GoLiveButton } from '../components/GoLiveButton';
import { TabTooltip } from '../components/TabTooltip';
import FaceFilterPanel from '../faceFilter/FaceFilterPanel';
import { OWN_CAMERA } from '../state/shownVideo';
import { useOwnCamera } from '../state/useOwnCamera';

const HINT_KEY = 'HAS_SHOW_FACE_FILTER_TOOLTIP';

/** Points out the face filters at the first use. */
function useTooltip() {
  const [isShown, setShown] = useState(false);
  // Runs once for each time the screen is mounted. Where faces can't be filtered there is no
  // button to point at, so the hint isn't marked as shown either.
  useEffect(() => {
    if (!abilities.filtersFaces) return;
    quietly(async () => {
      if (await storage.get(HINT_KEY)) return;
      setShown(true);
      // Stored as soon as the hint is due, not when it is dismissed, so leaving the screen without
      // a tap also counts as having seen it.
      setAsyncStorageItem(HINT_KEY, 'true');
    });
  }, []);
  return { isShown, hide: () => setShown(false) };
}

/** The host's own preview before the stream. */
export default function VideoPreviewView({
  navigator,
  createStreaming,
}: ScreenProps<'views.VideoPreviewView'>) {
  // The hook opens the camera itself when the screen appears; this view calls open() only for a
  // retry.
  const camera = useOwnCamera(navigator);
  const tooltip = useTooltip();
  const [isChanging, setChanging] = useState(false);
  const { isBusy, once } = useOneAtATime();
  const isOpen = useIsOpen();
  const { top, bottom } = useSafeAreaInsets();
  // In React Native, true marks the back press as handled, so it doesn't close the screen. The
  // close button pops it instead.
  useBackHandler(() => true);

  // Whoever opens the panel has found the filters, so the hint goes away and doesn't return when
  // the panel closes.
  function change() {
    tooltip.hide();
    setChanging(true);
  }
  // Later children are painted over earlier ones: the video fills the screen at the bottom, the
  // buttons lie on it, and the panel comes last to cover them.
  return (
    <View style={styles.screen}>
      {camera.state === 'open' && <VideoView uid={OWN_CAMERA} style={StyleSheet.absoluteFill} />}
      {camera.state === 'missing' && (
        <EmptyState
          title={Strings.cameraPermission_title}
          text={Strings.cameraPermission_desc}
          action={{ text: Strings.retry, onPress: () => void camera.open() }}
        />
      )}
      <IconButton
        icon="icon_close"
        label={Strings.likeTabs_close}
        onPress={() => navigator.pop()}
        style={[styles.close, { top: top + space.s }]}
      />
      <View style={[styles.foot, { bottom: bottom + space.l }]}>
        {tooltip.isShown && camera.state === 'open' && (
          <View style={styles.tooltip}>
            <TabTooltip
              text={Strings.angelRadioView_faceFilterTooltip}
              width={ww - 82}
              iconLength={space.s}
              alignTriangle="flex-start"
            />
          </View>
        )}
        {abilities.filtersFaces && (
          <Tappable
            aria-label={Strings.angelRadioView_faceFilterPanelButtonName}
            onPress={change}
            style={styles.filter}
          >
            <Image source={ImageAssets.icon_beauty} style={styles.icon} />
          </Tappable>
        )}
        <GoLiveButton
          isBusy={isBusy}
          disabled={camera.state !== 'open'}
          onPress={() => void once(() => createStreaming(isOpen))}
        />
      </View>
      {isChanging && <FaceFilterPanel close={() => setChanging(false)} />}
    </View>
  );
}

/**
 * Constants declared below the component are fine, as they are read only when it renders. Code
 * that runs while the module loads must not use them above this point.
 */
const { radius, space, touch } = getTheme();
/**
 * The close button has no top and the foot no bottom here, because both depend on the safe area
 * and are added at render. The tooltip's negative start cancels the foot's margin, so that its box
 * begins at the edge of the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  close: {
    position: 'absolute',
    end: space.s,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  foot: {
    position: 'absolute',
    start: space.l,
    end: space.l,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
  },
  // The bubble is placed above a tab bar by itself.
  tooltip: { position: 'absolute', start: -space.l, width: ww, bottom: -space.s, height: 0 },
  filter: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  icon: { width: 24, height: 24 },
});

/*
 * Lets the host fill in a studio and go live from it. The studio is made once for this screen and
 * shared with the parts that edit topic, campaign, sticker and background. The start button stays
 * off until the studio is ready, then leads to a voice start or to a choice between video and
 * voice. Both starts receive the same studio together with a way to ask whether this screen is
 * still open.
 */
import { useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getStreamSettingHint } from '@/core/config/liveRooms';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { ViewFrom } from '@/models/ViewFrom';
import type { ScreenProps } from '@/platform/navigator/types';
import { useIsOpen } from '@/platform/navigator/useIsOpen';
import { ActionSheetBuilder } from '@/ui/dialogs/ActionSheetBuilder';
import { SceneContainer } from '@/ui/SceneContainer';
import { StartButton } from '@/ui/StartButton';
import { Tappable } from '@/ui/Tappable';
import { useUnsaved } from '@/ui/unsaved';
import { useOneDialog } from '../../state/useOneDialog';
import { BackgroundTile } from '../components/BackgroundTile';
import { Choices } from '../components/Choices';
import { StageFront } from '../components/StageFront';
import { StreamBadge } from '../components/StreamBadge';
import { StreamHint } from '../components/StreamHint';
import { mayHaveBackground } from '../state/createBackground';
import { createStudio } from '../state/createStudio';
import { startWithVideo, startWithVoice } from '../state/startStream';

/** The settings before a stream, with the button to start it. */
export default function StartStreamingSettingView({
  navigator,
  viewFrom,
}: ScreenProps<'views.StartStreamingSettingView'>) {
  const { buttonClickEvent: report } = useScreenTracking('StartStreamingSettingView');
  const me = useUser();
  // The function is handed over uncalled, so React builds the studio on the first render and keeps
  // that one. Calling it here would build a new studio on each render.
  const [studio] = useState(createStudio);
  // Nothing waits for this: the host can already type while the campaigns and the last background
  // are on their way.
  useEffect(() => studio.load(), [studio]);
  useUnsaved(studio.isUnsaved);
  // isReady takes no argument and reads the settings itself, so the same function serves as a
  // selector here and as a plain question elsewhere.
  const isReady = studio.usePart(studio.isReady);
  const { isBusy, once } = useOneAtATime();
  const isWanted = useIsOpen();
  const ask = useOneDialog();
  const { bottom } = useSafeAreaInsets();

  // Both ways of starting have the same signature and pass through the same guard, so they share
  // one busy state on the button.
  const start = (begin: typeof startWithVoice) =>
    once(() => begin(studio, { navigator, viewFrom, report, isWanted }));
  function goLive() {
    // Without the right to host video, or when coming from a voice room, there is nothing to
    // choose and voice starts directly.
    if (!me?.videoStreamingConfig?.enable_to_host || viewFrom === ViewFrom.VoiceRoom) {
      void start(startWithVoice);
      return;
    }
    // The order of the options matters: index 0 is video and every other index starts voice, so a
    // new option needs a case of its own in the callback.
    const sheet = new ActionSheetBuilder(navigator)
      .setSubTitle(Strings.starListView_liveCreateType)
      .setCancelable(true)
      .addOptions([{ text: Strings.videoCall }, { text: Strings.angelVoiceCall }])
      .setSelectCallback((index) => void start(index === 0 ? startWithVideo : startWithVoice));
    ask(sheet.show());
  }

  const hint = getStreamSettingHint();
  // Without a user or a reward the empty object leaves all three undefined, and the banner isn't
  // drawn.
  const { enabled, image, url } = me?.enableDiamondReward ?? {};
  // The banner can be enabled without a url; a tap then does nothing.
  const openMission = () =>
    url && navigator.push({ screen: 'views.BrowserView', passProps: { url } });
  return (
    <SceneContainer>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <StageFront studio={studio} />
        <Choices studio={studio} navigator={navigator} />
        {hint && <StreamHint text={hint} navigator={navigator} />}
        <StreamBadge navigator={navigator} />
        <View style={styles.pictures}>
          {mayHaveBackground(me) && <BackgroundTile background={studio.background} />}
          {enabled && (
            <Tappable
              role="link"
              aria-label={Strings.diamondMission}
              onPress={openMission}
              style={styles.mission}
            >
              <Image source={{ uri: image }} style={styles.banner} />
            </Tappable>
          )}
        </View>
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + space.m }]}>
        <StartButton
          text={Strings.starListView_liveCreateTitle}
          busy={isBusy}
          isOff={!isReady}
          onPress={goLive}
        />
      </View>
    </SceneContainer>
  );
}

/**
 * This runs when the module loads, before the first render, so the component above can use space
 * for the padding of its foot.
 */
const { space, radius } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l, paddingBottom: space.xxl },
  pictures: { flexDirection: 'row', gap: space.m },
  mission: { flex: 1 },
  banner: { width: '100%', height: 160, borderRadius: radius.l },
  foot: { paddingTop: space.m },
});

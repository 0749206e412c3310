import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme, hh } from '@/core/Theme';
import { HEAD_AND_FOOT, HEIGHT } from '@/games/panelHeight';
import { AboveKeyboard } from '@/platform/keyboard';
import { Boundary } from '@/platform/navigator/Boundary';
import { RoomHeader } from '../../host/RoomHeader';
import { PanelHost } from '../../panels/PanelHost';
import { StageHeight } from '../../seats/stageForm';
import { Toolbar } from '../../toolbar/Toolbar';
import { RoomGround } from '../RoomGround';
import { useRoom } from '../useRoom';
import { useScene } from '../useScene';
import { Layers } from './Layers';
import { RoomHint } from './RoomHint';
import { Scene } from './Scene';
import { Talk } from './Talk';

/** A live room from the ground up: the people on their stage, the conversation at their feet, one row of controls. */
export function RoomBody() {
  const { about, video, panels } = useRoom();
  const isPlaying = panels.use()?.name === 'games';
  const isVideoAlone = video.useAlone();
  const background = about.usePart((room) => room.background);
  const { top } = useSafeAreaInsets();
  return (
    <>
      <RoomGround picture={background} />
      <Layers place="ground" />
      <AboveKeyboard style={[styles.room, { paddingTop: top + space.s }]}>
        {isPlaying ? (
          <Players />
        ) : (
          <>
            {isVideoAlone ? (
              <View style={[styles.stage, styles.foot]}>
                <RoomHint place="room" />
              </View>
            ) : (
              <People />
            )}
            <Boundary place="live room toolbar" isOptional>
              <Toolbar />
            </Boundary>
          </>
        )}
      </AboveKeyboard>
      <PanelHost />
      <View style={[styles.overSheet, { top: top + space.s }]}>
        <RoomHint place="sheet" />
      </View>
    </>
  );
}

/** Whoever is here, and all they say and do. Where there is little room, the conversation keeps its part of it. */
function People() {
  const [height, setHeight] = useState(hh);
  const [strip, setStrip] = useState(0);
  const isOverVideo = useScene() === 'video';
  return (
    <>
      <RoomHeader />
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={styles.people}
      >
        <View style={[styles.scene, isOverVideo && styles.upsideDown]}>
          <StageHeight value={height - strip - LEAST_TALK}>
            <View style={styles.stage}>
              <Boundary place="live room scene">
                <Scene />
              </Boundary>
              <Layers place="stage" />
            </View>
          </StageHeight>
          <View onLayout={({ nativeEvent }) => setStrip(nativeEvent.layout.height)}>
            <Layers place="strip" />
          </View>
        </View>
        <View
          style={[
            styles.talk,
            isOverVideo && styles.overVideo,
            { minHeight: Math.min(LEAST_TALK, height) },
          ]}
        >
          <Talk />
        </View>
      </View>
      <Layers place="foot" />
    </>
  );
}

/** Whoever plays goes on reading. */
const Players = () => (
  <>
    <RoomHeader />
    <View style={styles.stage}>
      <Talk isBesideGame />
    </View>
    <View style={{ height: HEIGHT + HEAD_AND_FOOT }} />
  </>
);

const LEAST_TALK = 96;
const { space } = getTheme();
const styles = StyleSheet.create({
  room: { flex: 1 },
  people: { flex: 1 },
  overSheet: {
    position: 'absolute',
    alignSelf: 'center',
    zIndex: 10000,
    elevation: 10000,
    pointerEvents: 'none',
  },
  foot: { justifyContent: 'flex-end' },
  scene: { flexGrow: 1, flexShrink: 1 },
  // In a picture the host's face is in the middle.
  upsideDown: { flexDirection: 'column-reverse' },
  // Nobody there moves when others make room for something.
  stage: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  // It gives way first, so that nobody's head is cut off.
  talk: { flexBasis: hh * 0.38, flexShrink: 99, flexDirection: 'row' },
  // The host's face is above it.
  overVideo: { flexBasis: hh * 0.3 },
});

import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { HEAD_AND_FOOT, HEIGHT } from '@/games/panelHeight';
import { AppHint } from '@/ui/AppHint';
import { RoomHeader } from '../../host/RoomHeader';
import { Conversation } from '../../messages/Conversation';
import { PanelHost } from '../../panels/PanelHost';
import { Toolbar } from '../../toolbar/Toolbar';
import { RoomGround } from '../RoomGround';
import { useRoom } from '../useRoom';
import { Layers } from './Layers';
import { Scene } from './Scene';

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
      <KeyboardAvoidingView behavior="padding" style={[styles.room, { paddingTop: top + space.s }]}>
        {isPlaying ? (
          <Players />
        ) : (
          <>
            {isVideoAlone ? <View style={styles.stage} /> : <People />}
            <Toolbar />
          </>
        )}
      </KeyboardAvoidingView>
      {!isVideoAlone && <Layers place="air" />}
      <PanelHost />
      <Hint />
    </>
  );
}

/** Whoever is here, and all they say and do. */
const People = () => (
  <>
    <RoomHeader />
    <Layers place="strip" />
    <View style={styles.stage}>
      <Scene />
      <Layers place="stage" />
    </View>
    <View style={styles.talk}>
      <Conversation />
      <Layers place="tray" />
      <Layers place="news" />
    </View>
    <Layers place="foot" />
  </>
);

/** Whoever plays goes on reading. */
const Players = () => (
  <>
    <RoomHeader />
    <View style={styles.stage}>
      <Conversation />
    </View>
    <View style={{ height: HEIGHT + HEAD_AND_FOOT }} />
  </>
);

function Hint() {
  const shown = useRoom().hint.usePart((hint) => hint.shown);
  return shown && <AppHint icon={shown.icon} title={shown.title} hintText={shown.text} />;
}

const { space } = getTheme();
const styles = StyleSheet.create({
  room: { flex: 1 },
  // With the keyboard up the people stand behind the conversation, not the other way round.
  stage: { flexGrow: 1, flexShrink: 1, justifyContent: 'center', overflow: 'hidden' },
  // It gives way first, so that rows above the stage cut off nobody's head.
  talk: { flexBasis: '38%', flexShrink: 9, minHeight: 120, flexDirection: 'row' },
});

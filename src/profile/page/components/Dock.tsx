/*
 * Picks one set of main actions for the foot of a profile and draws it. The viewer, the member,
 * the way in, a like given here and a chat are handed to barOf, whose answer selects an entry from
 * a table of buttons. Without an answer nothing is drawn. Two pieces of local state change the
 * result: a like feeds back into barOf, and a press on the game button mounts the game panel
 * beside the dock.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { GamePanel } from '@/games/GamePanel';
import { Strings } from '@/i18n/Strings';
import { joinEnableSwipeAngelRadio } from '@/live/openLiveRoom';
import type { RoomCall } from '@/models/RoomCall';
import { type Bar, barOf } from '../state/barOf';
import { useShown } from '../state/ShownProfile';
import { useActions } from '../state/useActions';
import { CallButtons } from './CallButtons';
import { DockButton } from './DockButton';
import { HelloButtons } from './HelloButtons';

/** The main actions, at the foot of the profile. */
export function Dock({ chat }: { chat?: RoomCall }) {
  const { member, isLoaded, viewFrom, navigator, onLikePress, buttonClickEvent } = useShown();
  const viewer = useUser();
  const [hasLiked, setLiked] = useState(false);
  const [plays, setPlays] = useState(false);
  const { bottom } = useSafeAreaInsets();
  const actions = useActions(chat);
  // Falsy until the member is loaded and a viewer exists, so a truthy bar also proves to
  // TypeScript that viewer is set further down.
  const bar =
    isLoaded &&
    viewer &&
    barOf(viewer, member, { viewFrom, hasLiked, hasChat: chat !== undefined });
  // Has to stay below the hooks above, which must run in the same order on each render.
  if (!bar) return null;

  // The Record type demands an entry for each Bar, so a new kind of bar does not compile until it
  // has buttons here.
  const buttons: Readonly<Record<Bar, ReactNode>> = {
    like: (
      <DockButton
        isMain
        icon="icon_heart"
        text={Strings.like}
        onPress={() => {
          // Set before the request so that barOf runs again at once with hasLiked true. The answer
          // then replaces it: false brings back the state before the press. When the opener passes
          // no onLikePress, the like stays true.
          setLiked(true);
          void onLikePress?.(member.id ?? '').then(setLiked);
        }}
      />
    ),
    game: (
      <DockButton
        isMain
        icon="icon_game"
        text={Strings.likeTabs_game}
        onPress={() => setPlays(true)}
      />
    ),
    hello: <HelloButtons actions={actions} />,
    chat: (
      <DockButton
        isMain
        icon="icon_tab_chat"
        text={Strings.likeTabs_sendMessage}
        onPress={actions.openChat}
      />
    ),
    calls: <CallButtons actions={actions} />,
    onAir: (
      <DockButton
        isMain
        icon="icon_tab_live"
        text={Strings.streamingHint}
        onPress={() => joinEnableSwipeAngelRadio({ user: member, navigator })}
      />
    ),
  };
  return (
    <>
      <View style={[styles.dock, { paddingBottom: Math.max(bottom, space.m) }]}>
        {buttons[bar]}
      </View>
      {plays && (
        <GamePanel
          game={viewer.gameBubbleConfig}
          navigator={navigator}
          report={buttonClickEvent}
          close={() => setPlays(false)}
        />
      )}
    </>
  );
}

/**
 * Read once when the module loads. The component above may use these because it renders later than
 * that.
 */
const { space, surface } = getTheme();
const styles = StyleSheet.create({
  dock: {
    flexDirection: 'row',
    gap: space.s,
    paddingTop: space.m,
    paddingHorizontal: space.l,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: surface.line,
  },
});

/*
 * Draws the buttons at the end of a member's row. `actionsOf` decides from both users which
 * actions there are and in what order, while the table here only says how each looks and what it
 * does. The handlers get the list's context together with the member, and the name is kept out of
 * the labels if the row is masked.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { StarListBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { toWhom } from '@/core/wording';
import { openGamePanel } from '@/games/openGamePanel';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { HelloButton } from '../HelloButton';
import { offerHellos } from '../state/paywalls';
import { callMember, isRowMasked, openMember, writeToMember } from '../state/press';
import { useHello } from '../state/useHello';
import { actionsOf, type CellAction } from './actionsOf';
import { useListed } from './Listed';
import { RowButton } from './RowButton';
import { StarCallButton } from './StarCallButton';

/** The actions for a member in a row. */
export function CellActions({ member }: { member: User }) {
  const me = useUser();
  const list = useListed();
  const { contentType, navigator, buttonClickEvent, onGreeted } = list;
  // This `press` is for `greet` alone; `HelloButton` calls the hook itself.
  const { press } = useHello({ member, contentType, navigator, isInList: true, onSent: onGreeted });
  // The hooks above must run on each render, so this can't come earlier.
  if (!me) return null;

  const pressed = { ...list, member };
  const isMasked = isRowMasked(contentType, member);
  const to = (action: string) => toWhom(action, isMasked ? undefined : member.name);
  const message = { picture: 'icon_chat', label: to(Strings.likeTabs_sendMessage) } as const;
  // The type demands an entry for each `CellAction`. As these are functions, only the buttons that
  // are asked for get created.
  const buttons: Readonly<Record<CellAction, () => ReactNode>> = {
    call: () => (
      <StarCallButton
        key="call"
        member={member}
        isMasked={isMasked}
        onPress={() => {
          buttonClickEvent(StarListBtn.Call);
          callMember(pressed);
        }}
      />
    ),
    message: () => (
      <RowButton key="message" {...message} onPress={() => void writeToMember(pressed)} />
    ),
    hello: () => (
      <HelloButton
        key="hello"
        form="StarList"
        isMasked={isMasked}
        member={member}
        contentType={contentType}
        navigator={navigator}
        buttonClickEvent={buttonClickEvent}
        onSent={onGreeted}
      />
    ),
    // Has the picture of a message, but a press sends a hello, and the label says so.
    greet: () => (
      <RowButton
        key="greet"
        picture="icon_chat"
        label={to(Strings.likeTabs_like)}
        onPress={press}
      />
    ),
    // Looks the same as `message`, but a press leads to the offer of hellos instead of the chat.
    unlock: () => (
      <RowButton
        key="unlock"
        {...message}
        onPress={() => offerHellos({ contentType, isInList: true, navigator })}
      />
    ),
    // `picture` has to follow the spread, since it replaces the one from `message`; the label
    // stays.
    profile: () => (
      <RowButton
        key="profile"
        {...message}
        picture={member.isAngel ? 'icon_fire' : 'icon_chat'}
        onPress={() => void openMember(pressed)}
      />
    ),
    game: () => (
      <RowButton
        key="game"
        picture="icon_game"
        label={Strings.onlineTabView_game_button}
        onPress={() => openGamePanel(member.gameConfig)}
      />
    ),
  };
  // Each action has a fixed key, so a name may occur only once in the result of `actionsOf`.
  return <View style={styles.actions}>{actionsOf(me, member).map((name) => buttons[name]())}</View>;
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', alignItems: 'center', gap: getTheme().space.s },
});

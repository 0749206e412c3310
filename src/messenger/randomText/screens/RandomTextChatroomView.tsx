/*
 * Runs a timed chat between two strangers. Socket events for this room go into the view model,
 * whose rows the list draws, and the composer sends through the same model. The chat ends in one
 * of two ways: the countdown opens the screen for the decision, or the member confirms leaving.
 * Both set `isOver`, which stops the countdown and lifts the question before leaving.
 */
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sameId } from '@/core/sameId';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { getCompareTime } from '@/core/time/periods';
import { serviceNow } from '@/core/time/serviceClock';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useEvent } from '@/core/useEvent';
import { useInterval } from '@/core/useInterval';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import { useKeyboardShown } from '@/platform/keyboard';
import type { ScreenProps } from '@/platform/navigator/types';
import { useInView } from '@/platform/navigator/useInView';
import { Icon } from '@/ui/Icon';
import { dusk } from '@/ui/light';
import { BarButton } from '@/ui/navbar/BarButton';
import { SceneContainer } from '@/ui/SceneContainer';
import { centred, textStyles } from '@/ui/textStyles';
import { useUnsaved } from '@/ui/unsaved';
import { type Chat, ChatProvider } from '../../chat/ChatContext';
import { ChatroomViewModel } from '../../chat/ChatroomViewModel';
import { fromNews } from '../../chat/entries';
import { MessageList } from '../../chat/MessageList';
import { StarLikeStatus } from '../../chat/starLike';
import { createVoicePlayer } from '../../chat/voicePlayer';
import { ChatMoreActions } from '../../state/ChatMoreActions';
import { Composer } from '../components/Composer';
import { Stranger } from '../components/Stranger';
import { openScreen } from '../state/openScreen';
import { SocketManager2 } from '../state/SocketManager2';

/**
 * The timer changes colour below this value, so 60 still looks normal and 59 is highlighted.
 */
const HURRY_SECONDS = 60;
/**
 * Serves the callbacks that `Chat` requires but that have no effect in this room.
 */
const nothing = () => {};

/** Counts down to the end of the chat. Then `onEnd` runs, once this screen is in view. */
function useTimeLeft(endTime: number, onEnd: () => void) {
  const isInView = useInView();
  const [left, setLeft] = useState(() => getCompareTime(endTime));
  const [isOver, setOver] = useState(false);
  // Also handed out, so that leaving early ends the countdown.
  const stop = () => setOver(true);
  useInterval(
    () => {
      const now = getCompareTime(endTime);
      // Zero still counts as running: at 0 the timer shows zero, and the first negative tick ends
      // the chat. If the screen is covered by then, the ticks go on and the end waits until it is
      // in view.
      if (now >= 0 || !isInView()) return setLeft(now);
      // Ends the interval before the next screen opens, so `onEnd` runs only once.
      stop();
      onEnd();
    },
    isOver ? undefined : 1000,
  );
  // `left` goes below zero while the end waits for the screen to be in view; a value of -3 is
  // shown as 0.
  return { seconds: Math.max(0, left), isOver, stop };
}

/** The chat of two strangers until the time is up. */
export default function RandomTextChatroomView(props: ScreenProps<'views.RandomTextChatroomView'>) {
  const { navigator, matchedData } = props;
  const { roomId, endTime, matchedUser } = matchedData;
  useScreenTracking('RandomTextChatroomView');
  const { top } = useSafeAreaInsets();
  const isWriting = useKeyboardShown();
  // The initializer runs only on the first render, so one model keeps the messages through the
  // re-render that each tick causes.
  const [model] = useState(
    () => new ChatroomViewModel({ kind: 'randomText', id: roomId }, { isStranger: true }),
  );
  const { rows } = model.messages.use();
  const { seconds, isOver, stop } = useTimeLeft(endTime, () =>
    openScreen(navigator, 'views.RandomTextChatTimesUpView', { roomId, matchedUser }),
  );

  // News without a room id is taken as meant for this chat; with an id, it must match this room.
  const isHere = (id: unknown) => id === undefined || sameId(id, roomId);
  useEvent('text_message', ({ roomId: id, ...news }) => {
    if (isHere(id)) model.add(fromNews({ kind: 'message', ...news }));
  });
  // Adds a line to the conversation and no more: the countdown runs on, and the member stays until
  // the time is up or they leave.
  useEvent('text_leave', ({ roomId: id }) => {
    if (isHere(id))
      model.add({ _id: 'left', kind: 'leave', user: {}, createdAt: new Date(serviceNow()) });
  });
  // Entries missed without connection are not sent again.
  useEvent('SocketManager2State', (state) => state === 'connect' && model.renew());
  // The outer arrow only returns the clean-up, so `rest` runs on unmounting and not on mounting.
  useEffect(() => () => model.rest(), [model]);

  // `go` is whatever should happen after consent: opening the start screen for the close button,
  // or the step that `useUnsaved` held back. Declining has no handler, so the chat simply
  // continues.
  const askToLeave = (go: () => void) =>
    alert(Strings.randomTextChatRoomLeaveCheck, undefined, [
      { text: Strings.reject },
      {
        text: Strings.accept,
        style: 'destructive',
        onPress() {
          // Without this the countdown could still open the decision screen after the member has
          // left.
          stop();
          // Sent before `go`, which may close the screens below and with them the socket.
          SocketManager2.sharedInstance().randomTextChatLeavePoolEvent(roomId);
          go();
        },
      },
    ]);
  const leave = () => askToLeave(() => openScreen(navigator, 'views.RandomTextChatView'));
  // Asks only while the chat is running. Once `isOver` is set, the move to the next screen needs
  // no consent.
  useUnsaved(() => !isOver, askToLeave);
  // Memoized because the countdown renders this component every second: a fresh object would
  // re-render every consumer of the context each time, and would create another voice player.
  const chat = useMemo<Chat>(
    () => ({
      model,
      player: createVoicePlayer(),
      navigator,
      isStar: false,
      isClan: false,
      isLocked: true,
      starLikeStatus: StarLikeStatus.Disabled,
      call: nothing,
      openProfile: nothing,
      unlock: nothing,
    }),
    [model, navigator],
  );

  return (
    <SceneContainer>
      <View style={[styles.bar, { paddingTop: top }]}>
        <BarButton label={Strings.randomTextLeave} onPress={leave}>
          <Icon name="icon_close" />
        </BarButton>
        <View style={styles.stranger}>
          <View style={styles.light} />
          {/* The keyboard leaves less room. */}
          <Stranger user={matchedUser} size={isWriting ? 44 : 88} />
          <Text role="timer" style={[styles.time, seconds < HURRY_SECONDS && styles.hurry]}>
            {secondFormatter(seconds)}
          </Text>
        </View>
        <BarButton
          label={Strings.setttingMoreTitle}
          onPress={() => ChatMoreActions.more({ id: roomId }, 'randomText', navigator)}
        >
          <Icon name="icon_more" />
        </BarButton>
      </View>
      <View style={styles.chat}>
        <ChatProvider value={chat}>
          <MessageList messages={rows} head={<Welcome />} />
        </ChatProvider>
        <Composer onSend={model.sendTextMessage} />
      </View>
    </SceneContainer>
  );
}

const Welcome = () => (
  <View style={styles.welcome}>
    <Text role="heading" style={[textStyles.title, centred]}>
      {Strings.randomTextChatRoomStartTitle}
    </Text>
    <Text style={[textStyles.small, centred]}>{Strings.randomTextChatRoomStartDesc}</Text>
  </View>
);

const { space, radius, olNight, surface } = getTheme();
/**
 * The transparent border in `hurry` keeps its width, so the timer doesn't change size with its
 * colour, and `tabular-nums` keeps its digits equally wide as they count. `light` is drawn before
 * the avatar and so lies behind it; its centre is at -208 + 260 = 52 from the top of the column.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingHorizontal: space.s,
  },
  stranger: { alignItems: 'center', gap: space.s, paddingTop: space.s },
  light: { position: 'absolute', top: -208, width: 520, height: 520, ...dusk },
  time: {
    ...textStyles.strong,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: surface.line,
    borderRadius: radius.round,
    backgroundColor: olNight,
    fontVariant: ['tabular-nums'],
  },
  hurry: { borderColor: 'transparent', backgroundColor: '#5E0F30' },
  chat: { flex: 1 },
  welcome: { alignItems: 'center', gap: space.xs, padding: space.xl },
});

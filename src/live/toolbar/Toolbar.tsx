/*
 * Lays out the controls at the foot of a live room: tools on both sides of the text field, and a
 * button for those that don't fit. The state of room, seats, video and user is gathered into one
 * member object, from which controlsFor names the controls. It is asked twice, once for the
 * present moment and once as if nobody were typing. The second answer fixes the places, the first
 * decides what is visible in them.
 */
import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getAvailableGames } from '@/core/config/games';
import { getTheme, ww } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { keyboardIn } from '@/platform/focus';
import { HiddenWhileWriting } from '@/ui/HiddenWhileWriting';
import { SendButton } from '@/ui/SendButton';
import { useRoom } from '../room/useRoom';
import { BulletTypePanel } from './components/BulletTypePanel';
import { Hints } from './components/Hints';
import { RoomField } from './components/RoomField';
import { ToolButton } from './components/ToolButton';
import { arrange, type Control, controlsFor } from './state/controlsFor';
import { type ToolName, useTools } from './state/useTools';

/** The least width for reading one's own text. */
const FIELD = 180;

/**
 * Takes out the three controls that are drawn separately and narrows the type, so the rest can be
 * looked up in tools.
 */
const isTool = (control: Control): control is ToolName =>
  !['field', 'bullet', 'send'].includes(control);

/** The row of controls, with hints above it. */
export function Toolbar() {
  const { isHost, seats, input, about, video, panels, messages } = useRoom();
  const me = useUser();
  const tools = useTools();
  const { text, isTyping, isBullet, isSending } = input.use();
  const { onAirFeature } = seats.use();
  const hasLink = about.usePart(({ copyLink }) => copyLink !== '');
  const hasVideo = video.useIsSent();
  const isOnlyVideo = video.useAlone();
  // The selector ignores the value it is given and asks amBarred; the subscription to barred is
  // what brings a new answer.
  const isBarred = messages.barred.usePart(() => messages.amBarred());
  const { bottom } = useSafeAreaInsets();

  // Android keeps the focus when the keyboard closes.
  useEffect(() => {
    // Blurring the field here brings its focus back in line with the closed keyboard.
    const hidden = Keyboard.addListener('keyboardDidHide', () => input.field.current?.blur());
    return () => hidden?.remove();
  }, [input]);

  const member = {
    isHost,
    onAirFeature,
    hasLink,
    hasVideo,
    isBarred,
    isTyping,
    isBullet,
    isAdmin: Boolean(me?.isAdmin),
    isOnMic: seats.isOnMic(),
    mayTalk: Boolean(me?.liveOnMicConfig?.enable_to_talk),
    isOnlyVideo,
    hasBullets: Boolean(me?.bulletsInfo?.length),
    hasGames: getAvailableGames().length > 0,
  };
  // What may be seen at this moment, with typing taken into account. Tools that are placed but not
  // in this list are drawn as away.
  const controls = controlsFor(member);
  // Changes the flag only, so the text written so far is kept.
  const stopTyping = () => input.change({ isTyping: false });
  // Tools hidden by the keyboard keep their places.
  const resting = controlsFor({ ...member, isTyping: false });
  // The space left for tools: the window without the padding on both sides, and without the
  // field's least width if there is a field. If ww were 390 and space.s 8, a room with a field
  // would leave 390 - 16 - 180 = 194.
  const width = ww - 2 * space.s - (resting.includes('field') ? FIELD : 0);
  // Each tool takes one touch width, and rounding down keeps a part of a button from counting.
  // With 194 left and a touch width of 44 that makes 4 places; what arrange doesn't show goes into
  // more.
  const { shown, more } = arrange(resting.filter(isTool), Math.floor(width / touch));
  // Names come from the resting layout, so a tool missing from controls is wrapped as away instead
  // of being removed, which would shift its neighbours.
  const row = (names: readonly ToolName[]) =>
    names.map((name) => (
      <HiddenWhileWriting key={name} isAway={!controls.includes(name)} comeBack={stopTyping}>
        <ToolButton {...tools[name]} />
      </HiddenWhileWriting>
    ));
  /** Tools for speaking and the video stand before the field, all others after it. */
  const isFirst = (name: ToolName) => ['mute', 'music', 'lock', 'message'].includes(name);
  // The two filters are opposites, so each shown tool lands on exactly one side and keeps its
  // order there.
  const before = shown.filter(isFirst);
  const after = shown.filter((name) => !isFirst(name));

  return (
    <View style={isBullet && styles.sheet}>
      {!isOnlyVideo && <Hints before={before} after={after} />}
      {isBullet && <BulletTypePanel />}
      <View style={[styles.bar, isTyping && styles.typing, { paddingBottom: bottom + space.s }]}>
        {row(before)}
        <View {...keyboardIn(stopTyping)} style={styles.writing}>
          {controls.includes('field') && <RoomField hasBullets={controls.includes('bullet')} />}
          {controls.includes('send') && (
            <SendButton isReady={Boolean(text.trim())} disabled={isSending} onPress={input.send} />
          )}
        </View>
        {more.length > 0 && (
          <HiddenWhileWriting
            isAway={!more.some((name) => controls.includes(name))}
            comeBack={stopTyping}
          >
            <ToolButton
              label={Strings.more}
              icon="icon_more"
              press={() => panels.showPanel('more', { names: more })}
            />
          </HiddenWhileWriting>
        )}
        {row(after)}
      </View>
    </View>
  );
}

/**
 * Read at module load; the component above uses space and touch for its own sums as well.
 */
const { space, touch, olDarkGrey } = getTheme();
const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingTop: space.xs,
    paddingHorizontal: space.s,
  },
  typing: { backgroundColor: 'rgba(0,0,0,0.6)' },
  sheet: { backgroundColor: olDarkGrey },
  writing: { flex: 1, flexDirection: 'row', alignItems: 'flex-end' },
});

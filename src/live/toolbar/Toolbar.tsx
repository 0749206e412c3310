import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getAvailableGames } from '@/core/config/games';
import { getTheme, ww } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { SendButton } from '@/ui/SendButton';
import { useRoom } from '../room/useRoom';
import { BulletTypePanel } from './components/BulletTypePanel';
import { Hints } from './components/Hints';
import { RoomField } from './components/RoomField';
import { ToolButton } from './components/ToolButton';
import { arrange, type Control, controlsFor } from './state/controlsFor';
import { type ToolName, useTools } from './state/useTools';

/** Narrower than this nobody reads what they write. */
const FIELD = 180;

const isTool = (control: Control): control is ToolName =>
  !['field', 'bullet', 'send'].includes(control);

/** One row for whatever the member may do here, and above it what helps with that. */
export function Toolbar() {
  const { isHost, seats, input, about, video, panels, messages } = useRoom();
  const me = useUser();
  const tools = useTools();
  const { text, isTyping, isBullet, isSending } = input.use();
  const { onAirFeature } = seats.use();
  const hasLink = about.usePart(({ copyLink }) => Boolean(copyLink));
  const hasVideo = video.useShown() !== undefined;
  const isOnlyVideo = video.useAlone();
  const isBarred = messages.barred.usePart(() => messages.amBarred());
  const { bottom } = useSafeAreaInsets();

  // On Android the field keeps the focus when the keyboard goes.
  useEffect(() => {
    const hidden = Keyboard.addListener('keyboardDidHide', () => input.field.current?.blur());
    return () => hidden?.remove();
  }, [input]);

  const controls = controlsFor({
    ...{ isHost, onAirFeature, hasLink, hasVideo, isBarred, isTyping, isBullet },
    hasText: text !== '',
    isAdmin: Boolean(me?.isAdmin),
    isOnMic: seats.isOnMic(),
    mayTalk: Boolean(me?.liveOnMicConfig?.enable_to_talk),
    isOnlyVideo,
    hasBullets: Boolean(me?.bulletsInfo?.length),
    hasGames: getAvailableGames().length > 0,
  });
  const hasField = controls.includes('field');
  const width = ww - 2 * space.s - (hasField ? FIELD : 0);
  const { shown, more } = arrange(controls.filter(isTool), Math.floor(width / touch));
  const row = (names: readonly ToolName[]) =>
    names.map((name) => <ToolButton key={name} {...tools[name]} />);
  /** What the member is busy with stands before the field, what leads elsewhere after it. */
  const isFirst = (name: ToolName) => ['mute', 'music', 'lock', 'message'].includes(name);

  return (
    <View style={isBullet && styles.sheet}>
      {!isOnlyVideo && <Hints />}
      {isBullet && <BulletTypePanel />}
      <View style={[styles.bar, isTyping && styles.typing, { paddingBottom: bottom + space.s }]}>
        {row(shown.filter(isFirst))}
        {hasField ? (
          <RoomField hasBullets={controls.includes('bullet')} />
        ) : (
          <View style={styles.gap} />
        )}
        {more.length > 0 && (
          <ToolButton
            label={Strings.more}
            icon="icon_more"
            press={() => panels.showPanel('more', { names: more })}
          />
        )}
        {row(shown.filter((name) => !isFirst(name)))}
        {controls.includes('send') && (
          <SendButton isReady={Boolean(text.trim())} disabled={isSending} onPress={input.send} />
        )}
      </View>
    </View>
  );
}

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
  gap: { flex: 1 },
});

import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { IconButton } from '@/ui/IconButton';
import { MessageField } from '@/ui/MessageField';
import { SendButton } from '@/ui/SendButton';
import { useRoom } from '../room/useRoom';
import { isSeated, onAirType } from '../seats/seating';

const LONGEST_OF_HOST = 2000;
const LONGEST = 50;

/** One row for whatever the member may do here. */
export function Toolbar() {
  const room = useRoom();
  const { isHost, seats, messages, panels } = room;
  const user = useUser();
  const [text, setText] = useState('');
  const [isTyping, setTyping] = useState(false);
  const field = useRef<TextInput>(null);
  const { bottom } = useSafeAreaInsets();
  const { onAirFeature } = seats.use();
  const own = seats.own();
  const mayTalk =
    onAirFeature && !isHost && !isSeated(own) && user?.liveOnMicConfig?.enable_to_talk;
  const isMuted = isHost ? room.about.get().isStreamerMute : own?.type === onAirType.Mute;

  function send() {
    if (!text.trim() || !messages.sendTextMessage(text)) return;
    setText('');
    field.current?.blur();
  }
  return (
    <View style={[styles.bar, { paddingBottom: bottom + space.s }]}>
      {(isHost || isSeated(own)) && !isTyping && (
        <IconButton
          icon={isMuted ? 'icon_mic_off' : 'icon_mic'}
          label={Strings.matchView_mute}
          onPress={() => seats.setMute()}
        />
      )}
      <View style={styles.field}>
        <MessageField
          ref={field}
          value={text}
          onChangeText={setText}
          maxLength={isHost || session.user?.isAdmin ? LONGEST_OF_HOST : LONGEST}
          placeholder={Strings.liveComment_placeholder}
          onFocus={() => setTyping(true)}
          onBlur={() => setTyping(false)}
          onSend={send}
        />
      </View>
      {isTyping || text ? (
        <SendButton isReady={Boolean(text.trim())} onPress={send} />
      ) : (
        <>
          <IconButton
            icon="icon_contact"
            label={Strings.angelRadioView_viewerListTitle}
            onPress={() => panels.showPanel('viewers', {})}
          />
          {mayTalk && (
            <IconButton
              icon="icon_hello"
              label={Strings.angelRadioView_userOnMicButton}
              color={own && own.type !== onAirType.Cancel ? olBlue : 'white'}
              onPress={seats.switchOnAirType}
            />
          )}
          {!isHost && (
            <IconButton
              icon="icon_gift"
              label={Strings.liveComment_giftToHost}
              onPress={() => panels.showPanel('gift', {})}
            />
          )}
        </>
      )}
    </View>
  );
}

const { olBlue, space, surface } = getTheme();
const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingTop: space.xs,
    paddingHorizontal: space.s,
  },
  field: { flex: 1, borderRadius: 22, backgroundColor: surface.fill },
});

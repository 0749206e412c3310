/*
 * Drives the calling engine by hand and logs what it reports. Three text fields supply channel,
 * token and member number; the action buttons pass them to the engine. Events and failed actions
 * go into one list, newest first. An effect subscribes when the page opens, and closing the page
 * drops the subscriptions and leaves the channel.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { removeAll } from '@/core/EventBus';
import { getTheme } from '@/core/Theme';
import { calling, VideoView } from '@/platform/calling';
import type { CallingEvents, LiveChannel } from '@/platform/calling/types';
import { onDeviceEvent } from '@/platform/deviceEvents';
import { Button } from '@/ui/Button';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { Group } from './Group';
import { hum } from './hum';

/**
 * Only names listed here are subscribed to and logged; the type restricts them to keys of
 * CallingEvents.
 */
const events: (keyof CallingEvents)[] = [
  'AgoraJoinChannel',
  'AgoraLeaveChannel',
  'AgoraError',
  'AgoraUserJoined',
  'AgoraUserOffline',
  'AgoraUserMute',
  'AgoraUserSpeaking',
  'AgoraUserRoleChanged',
  'AgoraQuality',
  'AgoraTokenPrivilegeWillExpire',
  'AgoraRemoteVideoStarting',
  'AgoraVideoRemoteStateStopped',
  'AgoraAudioEffectFinish',
];

const live = { userCount: 1, hostID: 1, scenario: 3 };

/** Voice channels without the screens around them: what the engine does, and what it tells. */
export default function Channels() {
  const [channelName, setChannelName] = useState('');
  const [token, setToken] = useState('');
  const [id, setId] = useState('');
  // Member whose video is shown in the second view. 0 means nobody yet, and because uid 0 is
  // already used for the first view, the second then gets -1.
  const [other, setOther] = useState(0);
  const [heard, setHeard] = useState<string[]>([]);

  // The empty dependency list makes this run once per opening, so the handlers see only the first
  // render's values. That is why setHeard takes a function: it receives the current list instead
  // of a stale one.
  useEffect(() => {
    const subscriptions = events.map((name) =>
      onDeviceEvent(name, (payload) => {
        // Object() turns a null or undefined payload into an empty object, so reading value cannot
        // throw. The result is then NaN, which falls back to -1 like 0 does.
        if (name === 'AgoraRemoteVideoStarting') setOther(Number(Object(payload).value));
        // A payload { value: 42 } gives the event's name followed by 42. Without a payload nothing
        // is joined, and trim removes the space left at the end.
        setHeard((before) => [
          `${name} ${Object.values(payload ?? {}).join(' ')}`.trim(),
          ...before,
        ]);
      }),
    );
    return () => {
      removeAll(subscriptions);
      calling.leaveChannel(false);
    };
  }, []);

  // An empty field gives 0, as Number('') does; text that is no number gives NaN.
  const uid = Number(id);
  // Leaves isHost out so that Host and Listen each have to state it.
  const channel: Omit<LiveChannel, 'isHost'> = { ...live, channelName, uid, token };
  const beauty = { isBeauty: true, lighteningLevel: 0, smoothnessLevel: 0, rednessLevel: 0 };
  const sound = { soundId: 1, loopCount: 0, pitch: 1, pan: 0, gain: 50, startPos: 0 };
  // Rebuilt on every render, so a press uses what the fields hold at that moment. Each action
  // returns its promise, because the button's handler catches a rejection and puts its message
  // into the list.
  const actions: Record<string, () => Promise<void>> = {
    Call: () => calling.joinChannel(channelName, uid, 1, token),
    'Video call': () => calling.startAndJoinVideoChannel(channelName, uid, beauty, token),
    Host: () => calling.joinLiveChannelAsHost({ ...channel, isHost: true }),
    Listen: () => calling.joinLiveChannelAsAudience({ ...channel, isHost: false }),
    Speak: () => calling.switchClientRole(1),
    'Only listen': () => calling.switchClientRole(2),
    Mute: () => calling.mute(true),
    Unmute: () => calling.mute(false),
    Play: () => calling.playAudioEffect({ ...sound, filePath: hum(2, 330), publish: true }),
    Leave: () => calling.leaveChannel(false),
  };

  // Lines are keyed by their distance from the end. With three lines the newest has key 3 and the
  // oldest 1; a fourth line gets key 4 and the others keep theirs, where plain indexes would shift
  // all of them.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <TextField label="Channel" value={channelName} onChangeText={setChannelName} />
      <TextField label="Token" value={token} onChangeText={setToken} />
      <TextField label="Member" value={id} onChangeText={setId} />
      <View style={styles.actions}>
        {Object.entries(actions).map(([text, act]) => (
          <Button
            key={text}
            text={text}
            tone="quiet"
            onPress={() => act().catch(({ message }) => setHeard((before) => [message, ...before]))}
          />
        ))}
      </View>
      <View style={styles.actions}>
        <VideoView uid={0} style={styles.video} />
        <VideoView uid={other || -1} style={styles.video} />
      </View>
      <Group title="Heard from the engine">
        {heard.map((line, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: lines are only added in front
          <Text key={heard.length - place} style={textStyles.body}>
            {line}
          </Text>
        ))}
      </Group>
    </ScrollView>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  page: { padding: space.l, gap: space.l },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  video: { width: 160, height: 120, borderRadius: radius.m, overflow: 'hidden' },
});

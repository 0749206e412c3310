import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import type { Id } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { joinAngelRadio } from '@/live/openLiveRoom';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { faceOf } from '@/ui/faceOf';
import { useChat } from '../ChatContext';
import { bubbleStyles } from './bubbleStyles';
import type { EntryProps } from './EntryProps';

/** Leads into the room while its host is on air. */
const join = (id: Id, navigator: Navigator) =>
  quietly(async () => {
    const host = await ApiClient.sharedInstance().fetchProfessionUser(id, {});
    if (host?.peepRoomName && host.peepRoomHistoryId) joinAngelRadio(host, navigator);
  });

/** A live room that somebody has shared. */
export function StreamEntry({ message: { text, streamerInfo } }: EntryProps) {
  const { navigator } = useChat();
  if (!streamerInfo) return null;
  const { id } = streamerInfo;
  return (
    <LinearGradient
      colors={[getTheme().solid.blue, 'rgba(123, 57, 251, 1)']}
      style={[bubbleStyles.bubble, styles.card]}
    >
      <Text style={bubbleStyles.text}>{text}</Text>
      <View style={bubbleStyles.row}>
        <Avatar source={faceOf(streamerInfo, 'stranger')} />
        <Button
          tone="quiet"
          text={Strings.tapToJoin}
          onPress={() => join(id, navigator)}
          style={styles.button}
        />
      </View>
    </LinearGradient>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  card: { gap: space.s },
  button: { flexShrink: 1, backgroundColor: 'rgba(0,0,0,0.3)' },
});

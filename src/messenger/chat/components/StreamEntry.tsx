/*
 * Shows an invitation to a live room, with a button for everyone but the host. A press fetches the
 * host anew, as an old entry can't tell whether the room is still open, and then either joins or
 * says that the stream has ended.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { hasRoom } from '@/core/hasRoom';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { joinAngelRadio } from '@/live/openLiveRoom';
import { useInView } from '@/platform/navigator/useInView';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { faceOf } from '@/ui/faceOf';
import { useChat } from '../ChatContext';
import { bubbleStyles } from './bubbleStyles';
import type { EntryProps } from './EntryProps';

/** Calls into a live room, and leads there while its host is on air. */
export function StreamEntry({ message: { text, streamerInfo } }: EntryProps) {
  const { navigator } = useChat();
  // One join runs at a time, and the button shows as busy meanwhile.
  const { isBusy, once } = useOneAtATime();
  const isInView = useInView();
  // This check must stay below the hooks, which have to run on every render.
  if (!streamerInfo) return null;

  async function join(id: number) {
    try {
      const host = await ApiClient.sharedInstance().fetchProfessionUser(id, {});
      // The member may have left the chat during the request. Without this check they would be
      // pulled into the room from another screen.
      if (!isInView()) return;
      if (host && hasRoom(host)) joinAngelRadio(host, navigator);
      else Alerts.alert(Strings.mainview_livestreamEndedTitle, '', Strings.ok);
    } catch (error) {
      // A failure is likewise reported only while the chat is still in view.
      if (isInView()) Alerts.failure(error);
    }
  }

  return (
    <LinearGradient
      colors={[getTheme().solid.blue, 'rgba(123, 57, 251, 1)']}
      style={[bubbleStyles.bubble, styles.card]}
    >
      <Text style={bubbleStyles.text}>{text}</Text>
      <View style={bubbleStyles.row}>
        <Avatar source={faceOf(streamerInfo, 'stranger')} />
        {!equalMe(streamerInfo) && (
          <Button
            tone="quiet"
            text={Strings.tapToJoin}
            busy={isBusy}
            onPress={() => once(() => join(streamerInfo.id))}
            style={styles.button}
          />
        )}
      </View>
    </LinearGradient>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  card: { gap: space.s },
  button: { flexShrink: 1, backgroundColor: 'rgba(0,0,0,0.3)' },
});

/*
 * Draws the closing page for both `ended` and `refused`, with the host's face and name, a way to
 * follow them and a button that closes the screen. It reads the room's state live, so the follow
 * button goes once `followUI` turns true.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { faceOf } from '@/ui/faceOf';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../useRoom';
import { RoomGround } from './RoomGround';

/** What a guest sees when the host has left. */
export function StreamEndedView() {
  // `isHost` matters here since `refused` leads to this page whoever the member is, and a host is
  // not asked to follow themselves.
  const { about, navigator, hostInfo, isHost } = useRoom();
  // `followUI` starts as true, so the button stays away until the room knows that the member does
  // not follow.
  const { user, followUI } = about.use();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top + space.xxl }]}>
      <RoomGround />
      <Text role="heading" style={textStyles.large}>
        {Strings.angelRadioView_endTitle}
      </Text>
      <Avatar source={faceOf(user)} size={88} />
      <Text style={textStyles.title}>{user.name}</Text>
      {!isHost && !followUI && (
        <Button text={Strings.profileView_follow} onPress={hostInfo.followControl} />
      )}
      <Button tone="plain" text={Strings.likeTabs_close} onPress={() => navigator.close()} />
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: space.l },
});

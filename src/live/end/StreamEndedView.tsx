/*
 * Tells a guest why the room is no longer playing, and offers ways on from here. `phase` decides
 * the page: 'ended' adds the heading and, for a swiped entry, the next rooms; 'refused' can add a
 * retry button. The host gets neither the follow button nor its explanation. While retry is on
 * offer it is the main button, so follow turns quiet beside it.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { faceOf } from '@/ui/faceOf';
import { IconButton } from '@/ui/IconButton';
import { textStyles } from '@/ui/textStyles';
import { useFollowHost } from '../host/useFollowHost';
import { RadioManager } from '../room/RadioManager';
import { RoomGround } from '../room/RoomGround';
import { useRoom } from '../room/useRoom';
import { NextRooms } from './components/NextRooms';

/** Shown to guests when the host has left, or refused them. */
export function StreamEndedView() {
  const { about, navigator, isHost, entry } = useRoom();
  const follow = useFollowHost();
  const { user, followUI, phase } = about.use();
  const { top } = useSafeAreaInsets();
  // After swiping to this room the member can retry.
  const mayRetry = phase === 'refused' && entry.isNext;
  // Passes the same `entry` that led here, so the retry aims at this room again and not at the
  // next one.
  const retry = () => RadioManager.moveTo(entry, navigator);
  // A missing list counts as empty. With swiping on and two rooms listed this is true, but a
  // refused guest still gets no `NextRooms`, whose countdown would carry them off before they
  // could retry.
  const isSwiped = entry.enableSwipe && (entry.radioRooms?.length ?? 0) > 0;
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <RoomGround />
      <IconButton
        icon="icon_close"
        label={Strings.likeTabs_close}
        onPress={() => navigator.close()}
      />
      <ScrollView contentContainerStyle={styles.page}>
        {phase === 'ended' && (
          <Text role="heading" style={textStyles.large}>
            {Strings.angelRadioView_endTitle}
          </Text>
        )}
        <Avatar source={faceOf(user)} size={88} />
        <Text style={textStyles.title}>{user.name}</Text>
        {mayRetry && <Button text={Strings.retry} onPress={retry} />}
        {!isHost &&
          (followUI ? (
            <Text style={textStyles.small}>{Strings.profileView_following}</Text>
          ) : (
            <Button
              tone={mayRetry ? 'quiet' : 'primary'}
              text={Strings.profileView_follow}
              onPress={follow}
            />
          ))}
        {!isHost && (
          <Text style={[textStyles.small, styles.text]}>{Strings.angelRadioViewFollowDesc}</Text>
        )}
        {isSwiped && phase === 'ended' && <NextRooms />}
      </ScrollView>
    </View>
  );
}

/**
 * Runs once when the module loads. It may stand below the component because `styles` is first read
 * when the component draws.
 */
const { space } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { alignItems: 'center', gap: space.l, paddingTop: space.xl, paddingBottom: space.xxl },
  text: { textAlign: 'center', paddingHorizontal: space.xl },
});

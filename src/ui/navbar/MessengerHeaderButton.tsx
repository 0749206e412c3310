/*
 * Shows the other member's picture and name in the bar of a chat, as a button unless the chat was
 * opened from the star list. The chat partner's data and the viewer's own decide together how far
 * the picture is blurred.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { anonymous } from '@/core/wording';
import { faceOf } from '../faceOf';
import { Tappable } from '../Tappable';
import { BarText } from './BarButton';
import { type ChatPartner, headerBlur } from './headerBlur';

export interface MessengerHeaderButtonProps extends ChatPartner {
  viewFrom?: string;
  onPress?: () => void;
}

/** The title of a chat: the other member. */
export default function MessengerHeaderButton({
  viewFrom,
  onPress,
  ...partner
}: MessengerHeaderButtonProps) {
  const { user, isStar, isRoomLocked } = partner;
  // Buying a membership while the chat is open unblurs the picture at once.
  const me = useUser();
  // In a locked room the changed name is also the button's label, so screen readers don't reveal
  // the real one.
  const name = isRoomLocked ? anonymous('*', user.name) : (user.name ?? '');
  const content = (
    <>
      <Image
        source={faceOf(user, isStar ? 'stranger' : 'friend')}
        aria-hidden
        blurRadius={headerBlur(partner, me)}
        style={styles.picture}
      />
      <BarText style={styles.name}>{name}</BarText>
    </>
  );
  // From the star list, the profile is already open below.
  if (viewFrom === 'star') return <View style={styles.title}>{content}</View>;
  return (
    <Tappable aria-label={name} onPress={() => onPress?.()} style={styles.title}>
      {content}
    </Tappable>
  );
}

const { space, radius, touch } = getTheme();
/**
 * The name may fill half of `ww` less 50 points, which are left for the picture of 28 and the gap:
 * with a `ww` of 400, that is 150 of 200. The gap also replaces the margin that `BarText` would
 * add.
 */
const styles = StyleSheet.create({
  title: {
    maxWidth: ww / 2,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
  },
  picture: { width: 28, height: 28, borderRadius: radius.round },
  name: { marginHorizontal: 0, maxWidth: ww / 2 - 50, fontSize: 18, fontWeight: 'bold' },
});

/*
 * Draws the partner's picture and name, which open the profile, with a few welcoming lines below.
 * The partner and the state of the room come from the chat's model, while the chat's flags decide
 * on name, blur and wording. A locked chat hides the name through `anonymous`, and `headerBlur`
 * weighs the same lock against the member's own account.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { anonymous } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import { faceOf } from '@/ui/faceOf';
import { headerBlur } from '@/ui/navbar/headerBlur';
import { Tappable } from '@/ui/Tappable';
import { centred, textStyles } from '@/ui/textStyles';
import { useChat } from '../ChatContext';

/** The partner's card before the first entry of a conversation. */
export function ChatProfileHeader() {
  // A membership bought meanwhile unblurs the picture.
  const me = useUser();
  const { model, isStar, isLocked, openProfile } = useChat();
  const { other: user, state } = model.use();
  // Until the model knows the partner there is no card at all.
  if (!user) return null;
  // The lock stands for both questions that `headerBlur` asks about the room.
  const blur = headerBlur({ user, isStar, isRandomTextRoom: isLocked, isRoomLocked: isLocked }, me);
  // After the end of a friendship, the picture and name remain but the inviting texts go. A star's
  // card keeps only the second text.
  return (
    <View style={styles.card}>
      <Tappable onPress={() => openProfile()} style={styles.partner}>
        <Image
          source={faceOf(user, isStar ? 'stranger' : 'friend', 'large')}
          aria-hidden
          blurRadius={blur}
          style={styles.picture}
        />
        <Text style={textStyles.title}>
          {isLocked ? anonymous('*', user.name) : (user.name ?? '')}
        </Text>
      </Tappable>
      {state !== Room.State.BeUnfriended && (
        <>
          {/* The text speaks of friends, which a star or a paid host is not yet. */}
          {!isStar && (
            <Text style={[textStyles.strong, centred]}>{Strings.messengerEmptyTitle}</Text>
          )}
          <Text style={[textStyles.small, centred]}>{Strings.messengerEmptyDesc}</Text>
        </>
      )}
    </View>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: space.xs, paddingVertical: space.xl },
  partner: { alignItems: 'center', gap: space.s, marginBottom: space.s },
  picture: { width: 88, height: 88, borderRadius: radius.round },
});

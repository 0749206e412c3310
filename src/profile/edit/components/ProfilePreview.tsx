/*
 * Draws a sample card from the user, with a hint and a button below it. Picture and text come from
 * different places: a new address takes precedence over the user's own face, while name, age and
 * intro are read from the user as given.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { AgeChip } from '@/ui/Chip';
import { faceOf } from '@/ui/faceOf';
import { textStyles } from '@/ui/textStyles';

interface ProfilePreviewProps {
  /**
   * The text shown is the title of the first interest, cut after three lines. Without interests
   * the line stays empty.
   */
  user: User;
  /** The new picture, which is not public yet. */
  address?: string;
  /**
   * Runs on the button; the card itself does not react to presses.
   */
  open: () => void;
}

/** The member's card as the star list shows it. */
export const ProfilePreview = ({ user, address, open }: ProfilePreviewProps) => (
  <View style={styles.page}>
    <View style={styles.card}>
      <Avatar source={address ? { uri: address } : faceOf(user)} size={88} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={textStyles.title}>
          {user.name}
        </Text>
        <AgeChip user={user} />
        <Text numberOfLines={3} style={textStyles.small}>
          {user.interests?.[0]?.title}
        </Text>
      </View>
    </View>
    <Text style={[textStyles.strong, styles.hint]}>{Strings.uploadAvatarView_previewHint}</Text>
    <Button
      text={Strings.uploadAvatarView_previewButton}
      onPress={open}
      style={styles.button}
      textStyle={styles.ink}
    />
  </View>
);

const { olNight, surface, space } = getTheme();
/**
 * The button is white whatever the theme, so its text needs the dark ink set here.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: space.xl, padding: space.l },
  card: {
    flexDirection: 'row',
    gap: space.l,
    padding: space.l,
    borderRadius: 7,
    backgroundColor: surface.raised,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: space.xs },
  hint: { textAlign: 'center' },
  button: { alignSelf: 'center', paddingHorizontal: space.xxl, backgroundColor: 'white' },
  ink: { color: olNight },
});

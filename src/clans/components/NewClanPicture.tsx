/*
 * Draws a round place with a caption below, in one of three states: the picture with its review
 * mark, a spinner, or a sign to add one. It keeps no state itself, as the address and the check
 * come from the caller.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { ImageAssets } from '@/ui/images';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { UnderReview } from './ClanFace';

interface NewClanPictureProps {
  /**
   * Counts before isChecking: while another picture is checked, the present one stays in view and
   * only aria-busy tells of the check.
   */
  address: string;
  /** The service checks a newly chosen picture. */
  isChecking: boolean;
  /**
   * Also called during a check, since the place isn't disabled then.
   */
  onPress: () => void;
}

/** The place for a new clan's picture. Others see it once it has been reviewed. */
export const NewClanPicture = ({ address, isChecking, onPress }: NewClanPictureProps) => (
  <Tappable
    aria-label={Strings.clanViewAvatar}
    aria-busy={isChecking}
    onPress={onPress}
    style={styles.picture}
  >
    <View style={styles.place}>
      {address ? (
        <>
          <Avatar source={{ uri: address }} size={SIZE} />
          <UnderReview />
        </>
      ) : isChecking ? (
        <Spinner size={36} />
      ) : (
        <Image source={ImageAssets.icon_new_add} style={styles.sign} />
      )}
    </View>
    <Text style={textStyles.small}>{Strings.clanViewAvatar}</Text>
  </Tappable>
);

/**
 * Shared by the avatar and the place around it, so that the picture fills the circle exactly.
 */
const SIZE = 80;
const { surface, radius, space } = getTheme();
const styles = StyleSheet.create({
  picture: { alignSelf: 'center', alignItems: 'center', gap: space.s },
  place: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  sign: { width: 32, height: 32 },
});

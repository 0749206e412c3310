import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { ImageAssets } from '@/ui/images';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { UnderReview } from './ClanFace';

interface NewClanPictureProps {
  address: string;
  /** The service looks at a picture that was just chosen. */
  isChecking: boolean;
  onPress: () => void;
}

/** The place for a new clan's picture. Others see it once it has been reviewed. */
export const NewClanPicture = ({ address, isChecking, onPress }: NewClanPictureProps) => (
  <Tappable
    aria-label={Strings.clanViewAvatar}
    aria-busy={isChecking}
    onPress={onPress}
    style={styles.place}
  >
    {address ? (
      <View>
        <Avatar source={{ uri: address }} size={SIZE} />
        <UnderReview />
      </View>
    ) : isChecking ? (
      <Spinner size={36} />
    ) : (
      <Image source={ImageAssets.icon_new_add} style={styles.sign} />
    )}
  </Tappable>
);

const SIZE = 80;
const { surface, radius } = getTheme();
const styles = StyleSheet.create({
  place: {
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  sign: { width: 32, height: 32 },
});

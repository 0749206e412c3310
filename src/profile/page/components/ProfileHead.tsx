/*
 * Stacks everything above the posts, in a fixed order from the pictures down to the share button.
 * The pictures are drawn at once, from whatever data the opener gave; the parts that need the full
 * record wait for isLoaded. The parts read the member from the profile's context, so few props are
 * passed on. Some of them, such as the present and the live room, decide for themselves to draw
 * nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getFoolsdayFakeAngel } from '@/core/config/paidChat';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { textStyles } from '@/ui/textStyles';
import type { Tell } from '@/ui/useTell';
import type { PictureLock } from '../../pictures/PictureLock';
import { useShown } from '../state/ShownProfile';
import { AdminTools } from './AdminTools';
import { Details } from './Details';
import { Honours } from './Honours';
import { InOwnWords } from './InOwnWords';
import { ProfilePictures } from './ProfilePictures';
import { Stats } from './Stats';
import { GivePresent, JoinRoom } from './WaysOn';

interface ProfileHeadProps {
  /**
   * Passed on to the pictures, which are the one part here that uses it.
   */
  lock?: PictureLock;
  /**
   * Controls the heading above the posts, so that it does not stand over an empty list.
   */
  hasPosts: boolean;
  tell: Tell;
  share: () => void;
}

/** The part of a profile above the posts. */
export function ProfileHead({ lock, hasPosts, tell, share }: ProfileHeadProps) {
  const { member, isLoaded } = useShown();
  const viewer = useUser();
  // The heading for the posts does not wait for isLoaded, because the posts load separately and
  // may be there first. The admin tools are added only for a viewer with isAdmin.
  return (
    <View style={styles.head}>
      <ProfilePictures lock={lock} tell={tell} />
      {isLoaded && (
        <>
          {(member.isAngel || getFoolsdayFakeAngel(member.id ?? '')) && (
            <Text style={[textStyles.small, styles.popular]}>
              {Strings.profileView_angelIntroText}
            </Text>
          )}
          <GivePresent />
          <Details />
          <JoinRoom />
          <InOwnWords />
          {viewer?.isAdmin && <AdminTools />}
          <Stats />
          <Honours />
          <Button
            tone="plain"
            icon="icon_share"
            text={Strings.profileView_shareProfile}
            onPress={share}
          />
        </>
      )}
      {hasPosts && (
        <Text role="heading" style={[textStyles.title, styles.title]}>
          {Strings.profileView_feeds}
        </Text>
      )}
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  head: { gap: space.l },
  popular: { textAlign: 'center', color: 'white' },
  title: { alignSelf: 'flex-start', paddingHorizontal: space.l },
});

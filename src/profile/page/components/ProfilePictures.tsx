/*
 * Shows the member's pictures in a pager, with a fading foot that holds the name, signs, age,
 * distance and follow button. One list of pictures feeds both the pager and the full view that a
 * press opens. A press on a sign explains it through tell. Swipes and follow presses are reported
 * under the profile's tracking.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { FollowBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { distanceText } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { AgeChip, Chip } from '@/ui/Chip';
import { FollowButton } from '@/ui/FollowButton';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { Tell } from '@/ui/useTell';
import type { PictureLock } from '../../pictures/PictureLock';
import { PicturePager } from '../../pictures/PicturePager';
import { picturesOf } from '../../pictures/picturesOf';
import { showPictures } from '../../pictures/showPictures';
import { useShown } from '../state/ShownProfile';

interface ProfilePicturesProps {
  /**
   * Goes to the pager and to the full view alike, so a locked picture stays locked when it is
   * opened.
   */
  lock?: PictureLock;
  /** Explains an icon. */
  tell: Tell;
}

/** The member's pictures in full width, with their name. */
export function ProfilePictures({ lock, tell }: ProfilePicturesProps) {
  const { member, isLoaded, navigator, buttonClickEvent } = useShown();
  const viewer = useUser();
  // The viewer's own profile shows neither a distance nor a follow button.
  const isMe = equalMe(member);
  const pictures = picturesOf(member, Boolean(viewer?.isAdmin));
  // The full view gets the same pictures without picId. start is a place in the pager's list, so
  // the mapped list must keep its order and length. The age is compared with undefined, so an age
  // of 0 would still be shown. Distance and follow button wait for isLoaded, as the opener's data
  // may lack what they show.
  return (
    <PicturePager
      navigator={navigator}
      pictures={pictures}
      lock={lock}
      onPicturePress={(start) =>
        showPictures(navigator, {
          lock,
          start,
          pictures: pictures.map(({ picId, ...picture }) => picture),
        })
      }
      onSwipe={() => buttonClickEvent('ProfileViewImageSwipe_Small')}
    >
      <LinearGradient colors={FADE} style={styles.foot}>
        <View style={styles.person}>
          <View style={[styles.line, styles.first]}>
            <Text role="heading" numberOfLines={2} style={[textStyles.display, styles.name]}>
              {member.name}
            </Text>
            {member.isRealityIdentify && (
              <Sign name="badge_verify" text={Strings.realIdentifyHint} tell={tell} />
            )}
            {member.authenticationStatus === 'passed' && (
              <Sign name="badge_photo_verify" text={Strings.realPersonalPhotoHint} tell={tell} />
            )}
          </View>
          <View style={styles.line}>
            {member.age !== undefined && <AgeChip user={member} />}
            {isLoaded && !isMe && <Chip text={distanceText(member.distance)} colour={DARK} />}
          </View>
        </View>
        {isLoaded && !isMe && viewer?.forumConfig?.enabled && (
          <FollowButton
            member={member}
            onPress={(willFollow) =>
              buttonClickEvent(willFollow ? FollowBtn.Follow : FollowBtn.Unfollow)
            }
          />
        )}
      </LinearGradient>
    </PicturePager>
  );
}

interface SignProps {
  /**
   * The name does two jobs: it is the key of the image in ImageAssets and the icon that tell shows
   * beside the text.
   */
  name: 'badge_verify' | 'badge_photo_verify';
  text: string;
  tell: Tell;
}

/**
 * The text is both the label for screen readers and the explanation shown after a press, since the
 * picture alone says neither.
 */
const Sign = ({ name, text, tell }: SignProps) => (
  <Tappable aria-label={text} onPress={() => tell(text, name)} style={styles.sign}>
    <Image source={ImageAssets[name]} style={styles.mark} />
  </Tappable>
);

/** Fades the picture into the page. */
const FADE = ['rgba(10,10,12,0)', 'rgba(10,10,12,0.6)', 'rgb(10,10,12)'] as const;
const DARK = '#2B2A30';
const { space, touch } = getTheme();
/**
 * A sign fills a square of the touch size although its mark is just 20 wide, which keeps it easy
 * to hit. The negative margin takes back part of the empty space this leaves before the mark.
 * flexShrink lets a long name wrap and give way, so the signs are not pushed off the line.
 */
const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.m,
    paddingTop: space.xxl,
    paddingHorizontal: space.l,
    // Room for the dots.
    paddingBottom: 28,
  },
  person: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  // Keeps the name in place when icons appear.
  first: { minHeight: touch },
  name: { flexShrink: 1 },
  sign: { width: touch, height: touch, marginStart: -space.s, justifyContent: 'center' },
  mark: { width: 20, height: 20, marginStart: space.m },
});

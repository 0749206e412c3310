/*
 * Draws a clan's picture and decides who sees one that is still under review. For the leader a
 * pending picture is passed to `faceOf` as if it had passed, with a dark cover and a note on top.
 * For everybody else it goes there with its true status.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { textStyles } from '@/ui/textStyles';

interface ClanFaceProps {
  clan: Pick<Clan, 'groupPicture'>;
  size: number;
  /** The leader also sees a new picture that is under review. Everybody else sees reviewed ones only. */
  isLeader?: boolean;
}

/**
 * False as well for a clan without a picture, since the missing status is not `pending`.
 */
export const isUnderReview = ({ groupPicture }: Pick<Clan, 'groupPicture'>) =>
  groupPicture?.review_status === 'pending';

export function ClanFace({ clan, size, isLeader }: ClanFaceProps) {
  const shown = isLeader && isUnderReview(clan);
  // Changes the status in a copy, so the clan itself stays pending and `isUnderReview` still holds
  // for it.
  const picture = shown
    ? { ...clan.groupPicture, review_status: 'passed' as const }
    : clan.groupPicture;
  return (
    <View>
      <Avatar source={faceOf({ profilePicture: picture })} size={size} />
      {shown && <UnderReview />}
    </View>
  );
}

/** Covers a picture that only the leader sees yet. */
export const UnderReview = () => (
  <View style={styles.cover}>
    <Text style={[textStyles.caption, styles.words]}>{Strings.pictureCell_review}</Text>
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: getTheme().radius.round,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  words: { color: 'white', textAlign: 'center' },
});

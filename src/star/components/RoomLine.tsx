/*
 * Condenses a live room's facts into one dark pill: rank, a short text, a video sign, visitors,
 * likes and the price. The text has room for a single fact, so the candidates are ranked and one
 * is chosen. Signs made of a picture are given a label and read as one element, since a screen
 * reader could not tell their meaning from the drawing.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getRadioCategory } from '@/core/config/categories';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { shortCount } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { readAsOne } from '@/platform/spoken';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { Price, Sign, subjectOf } from './hostSigns';

interface RoomLineProps {
  host: User;
  category?: string;
}

/** The facts about a live room, in a single line above the host's face. */
export function RoomLine({ host, category }: RoomLineProps) {
  const me = useUser();
  // Without a number of visitors the default of 0 hides that sign.
  const { busy, roomType, hourRankIndex, roomConcurrentUsers = 0, roomStreamRoomLikesCount } = host;
  const school = category === 'school_verified' ? host.schoolInfo?.[0]?.nickname : undefined;
  const isVideo = roomType === 'video';
  // A video room has its own icon, so it names no subject.
  const subject = isVideo ? undefined : subjectOf(host, getRadioCategory());
  // Busy beats the school, and the school beats the subject. A free host with rank 2 and no school
  // gets no text, as the trophy with #2 takes its place; with a school, both the trophy and the
  // school appear.
  const about = busy ? Strings.busy : (school ?? (hourRankIndex ? undefined : subject));
  return (
    <View style={styles.line}>
      {hourRankIndex !== undefined && (
        <View
          {...readAsOne}
          role="img"
          aria-label={Strings.formatString(
            Strings.angelRadioView_tophourlyCurrentRanking,
            hourRankIndex,
          )}
          style={styles.place}
        >
          <Image source={ImageAssets.icon_ranking} tintColor={GLOW} style={styles.trophy} />
          <Text style={[textStyles.caption, styles.rank]}>{`#${hourRankIndex}`}</Text>
        </View>
      )}
      {about && (
        <Text numberOfLines={1} style={[textStyles.caption, styles.about]}>
          {about}
        </Text>
      )}
      {isVideo && (
        <View {...readAsOne} role="img" aria-label={Strings.videoCall}>
          <Icon name="icon_video" size={14} />
        </View>
      )}
      {roomConcurrentUsers > 0 && (
        <Sign name={Strings.angelRadioView_currentNumber} text={String(roomConcurrentUsers)}>
          <Image source={ImageAssets.gif_wave} style={styles.sign} />
        </Sign>
      )}
      {me?.enablePresentTolikesConfig?.enabled && (
        <Sign name={Strings.like} text={shortCount(roomStreamRoomLikesCount)}>
          <Image source={ImageAssets.img_icon_like} style={styles.sign} />
        </Sign>
      )}
      <Price host={host} isFree />
    </View>
  );
}

const { button, radius } = getTheme();
/**
 * Shared by the trophy's tint and the rank's digits, so the two match. It takes the second colour
 * of the start button's ground, which therefore needs at least two entries.
 */
const GLOW = button.start.ground[1];
/**
 * Only the text may shrink, so a long school or subject is cut off before the signs are.
 */
const styles = StyleSheet.create({
  line: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    // All signs fit on the narrowest phones.
    gap: 6,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: 'rgba(10,10,12,0.6)',
  },
  place: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  rank: { fontWeight: '700', color: GLOW },
  about: { flexShrink: 1, fontWeight: '600', color: 'white' },
  trophy: { width: 12, height: 12 },
  sign: { width: 12, height: 12 },
});

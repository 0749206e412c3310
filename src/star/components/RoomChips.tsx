/*
 * Turns a live room's record into a set of chips, a dark pill of counts with the price, and a
 * status. The category being viewed decides whether a school is named, and the viewer's own record
 * decides on the free chip, the likes and the line for admins. A room's subject gives way to a
 * rank, a school or the video chip, so that the more telling fact gets the space.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getRadioCategory } from '@/core/config/categories';
import { getUserAngelInfo } from '@/core/contracts';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { shortCount } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Chip } from '@/ui/Chip';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { PINK, Price, Sign, StatusChip, subjectOf } from './hostSigns';

interface RoomChipsProps {
  host: User;
  isFree?: boolean;
  category?: string;
}

/** What there is to know about a live room before one enters it. */
export function RoomChips({ host, isFree, category }: RoomChipsProps) {
  const me = useUser();
  // A missing number of visitors becomes 0, which hides its sign.
  const { roomType, hourRankIndex, roomConcurrentUsers = 0, roomStreamRoomLikesCount } = host;
  // A school is named in the category school_verified alone, and just the first one on the record.
  const school = category === 'school_verified' ? host.schoolInfo?.[0]?.nickname : undefined;
  const isVideo = roomType === 'video';
  // With rank 3 this is false, so the rank chip stands without a subject. With neither rank nor
  // school it is the host's subject, which a video room still replaces with its own chip.
  const subject = !hourRankIndex && !school && subjectOf(host, getRadioCategory());
  return (
    <>
      {me?.shouldShowFreeAngel(isFree, host) && (
        <Chip text={Strings.preimumChatCell_free} colour={PINK} />
      )}
      {school && <Chip text={school} />}
      {isVideo ? (
        <Chip text={Strings.videoCall} colour={solid.violet} />
      ) : (
        subject && <Chip text={subject} colour={solid.blue} />
      )}
      {hourRankIndex !== undefined && (
        <Chip
          text={Strings.formatString(Strings.angelRadioView_tophourlyCurrentRanking, hourRankIndex)}
          colour={solid.violet}
        />
      )}
      <View style={styles.counts}>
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
        <Price host={host} isFree={isFree} />
      </View>
      {host.busy && <StatusChip busy />}
      {me?.isAdmin && (
        <Text style={[textStyles.caption, styles.admin]}>
          {[`ID: ${host.id}`, getUserAngelInfo(host).join('、')].filter(Boolean).join(', ')}
        </Text>
      )}
    </>
  );
}

/**
 * solid is also read while RoomChips renders, for the colours of the chips.
 */
const { radius, solid, space } = getTheme();
const styles = StyleSheet.create({
  counts: {
    flexDirection: 'row',
    gap: space.s,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: 'rgba(10,10,12,0.6)',
  },
  sign: { width: 12, height: 12 },
  admin: { width: '100%', color: 'white' },
});

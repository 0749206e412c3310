/*
 * Draws one member as a row: a pressable part with face, name, badges and texts, the action
 * buttons beside it, and the latest post below. The list's context supplies the content type and
 * the handlers, and is passed on whole to openMember together with the member. Whether the row is
 * masked is worked out once and shared by the face, the name and the post, so that they agree. The
 * skeleton uses the same face size and height, which keeps the list from jumping when members
 * replace it.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { distanceText } from '@/core/wording';
import { within } from '@/i18n/direction';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Pressable } from '@/platform/pressable';
import { Avatar } from '@/ui/Avatar';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { AgeChip } from '@/ui/Chip';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { Row } from '@/ui/Row';
import { RowSkeleton } from '@/ui/RowSkeleton';
import { Spoken } from '@/ui/Spoken';
import { textStyles } from '@/ui/textStyles';
import { CellChips } from '../CellChips';
import { isRowMasked, openMember } from '../state/press';
import { CellActions } from './CellActions';
import { LatestPost } from './LatestPost';
import { LeadLines } from './LeadLines';
import { useListed } from './Listed';
import { MemberName } from './MemberName';

/** A member in a list, with buttons for a hello or a call. */
export const StarlistCell = memo(function StarlistCell({ member }: { member: User }) {
  const list = useListed();
  // The result is dropped on purpose. The row is memoized on its member, and isRowMasked is not
  // handed the user, so this hook is what lets the row follow a change of the user.
  useUser();
  const { contentType } = list;
  const { online, busy, hideBadge, vipBadgeLevel, interests = [] } = member;
  const isMasked = isRowMasked(contentType, member);
  // An interest without a title yields an empty array, which flatMap removes. Titles "Tea",
  // undefined and "Chess" become "Tea, Chess", with no gap between the commas.
  const liked = interests.flatMap(({ title }) => title || []).join(', ');
  // The line runs as its long part does, which would lose its beginning otherwise.
  const where = within(liked, distanceText(member.distance));
  // In the small line a known distance comes before the interests. A distance of 0 or none puts
  // the interests first, and filtering out empty parts avoids a lone " · ". Somebody who is busy
  // also counts as online for the dot and the spoken word.
  return (
    <View>
      <View style={styles.row}>
        <Row onPress={() => void openMember({ ...list, member })} style={styles.member}>
          <Avatar
            size={FACE}
            source={faceOf(member)}
            blur={isMasked ? BLUR : undefined}
            online={online || busy}
          />
          <View style={styles.texts}>
            <View style={styles.line}>
              <MemberName member={member} isMasked={isMasked} />
              {(online || busy) && <Spoken>{Strings.online}</Spoken>}
              <AgeChip user={member} />
              {!hideBadge && <VipLevelBadge vipBadgeLevel={vipBadgeLevel} />}
              {member.isLifetimePremiumAurix && <Mark name="badge_infinite" />}
              {member.isRealityIdentify && <VerifiedMark />}
              {contentType === 'whoViewsU' && member.isFromSpotlight && (
                <Mark name="icon_spotlight_orange" />
              )}
            </View>
            <Text numberOfLines={1} style={textStyles.small}>
              {(member.distance ? [where, liked] : [liked, where]).filter(Boolean).join(' · ')}
            </Text>
            <CellChips member={member} />
            {contentType === 'lead' && <LeadLines member={member} />}
          </View>
        </Row>
        <CellActions member={member} />
      </View>
      <LatestPost member={member} isMasked={isMasked} />
    </View>
  );
});

/**
 * The picture has no label of its own, so a meaning has to come from what surrounds it, as in
 * VerifiedMark.
 */
const Mark = ({ name }: { name: 'badge_infinite' | 'badge_verify' | 'icon_spotlight_orange' }) => (
  <Image source={ImageAssets[name]} style={styles.mark} />
);

/** A press explains the icon; screen readers read it with the row. */
function VerifiedMark() {
  // The explanation goes through the list's tell, so the row needs no state for a hint.
  const { tell } = useListed();
  const { realIdentifyHint } = Strings;
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      role="img"
      aria-label={realIdentifyHint}
      onPress={() => tell(realIdentifyHint, 'badge_verify')}
      style={styles.verified}
    >
      <Mark name="badge_verify" />
    </Pressable>
  );
}

const FACE = 56;
const BLUR = 10;
/**
 * A minimum for the real row, which may grow when badges wrap or lead lines are added, but the
 * height given to the skeleton.
 */
export const CELL = 84;
/** The placeholder of such a row. */
export const StarlistCellSkeleton = () => <RowSkeleton face={FACE} height={CELL} />;

const MARK = 16;
const { space, touch } = getTheme();
/**
 * In "verified" the negative margin cancels the padding. If touch were 44, the padding would be 14
 * and the margin -14: the pressable area measures 16 + 28 = 44, yet the icon still takes 16 in the
 * line. Change both together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingEnd: space.m },
  member: { flex: 1, minHeight: CELL, paddingEnd: space.s },
  // At the start of the line in every language.
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  // Badges wrap when there is no room beside the name.
  line: {
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 6,
  },
  mark: { width: MARK, height: MARK },
  // Large enough for a finger, without taking more room than its icon.
  verified: { padding: (touch - MARK) / 2, margin: (MARK - touch) / 2 },
});

import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { getTimePeriodFromNow } from '@/core/time/periods';
import { DAY_S } from '@/core/time/units';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { GLevelBadge } from '@/ui/badges/GLevelBadge';
import { Chip } from '@/ui/Chip';
import { TargetLabelChip, VoiceTypeChip } from './components/signs';

/** Only administrators see it, in the language that they work in. */
const SELECTED = '精選';

/** What speaks for a member, in a word or two each. */
export function CellChips({ member }: { member: User }) {
  const me = useUser();
  const { createdAt, isPromoted, price } = member;
  const isNew = createdAt !== undefined && getTimePeriodFromNow(createdAt) < DAY_S;
  const cost = me?.membership?.is_star_premium
    ? Strings.freeChat
    : Strings.formatString(Strings.professionPricePerMinute, price ?? 0);
  return (
    <View style={styles.chips}>
      {isPromoted && (
        <Chip
          text={member.isPremium ? Strings.promotedUser_hot : Strings.promotedUser_new}
          colour={member.isPremium ? PINK : GREEN}
        />
      )}
      {me?.isAngel && <GLevelBadge size="middle" gLevel={member.gLevel} />}
      {me?.isAngel && isNew && <Chip text="New" colour="#F5BC53" />}
      {me?.isAdmin && member.isSelected && <Chip text={SELECTED} colour={solid.blue} />}
      {me?.isCansPaymentEnabled() && <Chip text={cost} />}
      {member.isFriendly && <Chip text={Strings.starlistView_oftenAnswer} colour={GREEN} />}
      <TargetLabelChip member={member} />
      <VoiceTypeChip member={member} />
      {member.gameConfig && Strings.onlineTabView_game && (
        <Chip text={Strings.onlineTabView_game} colour="rgb(166,102,235)" />
      )}
    </View>
  );
}

const PINK = '#D6336C';
const GREEN = '#10883C';
const { solid, space } = getTheme();
const LINE = 20;
const styles = StyleSheet.create({
  // What has no room left in the line is not seen, rather than cut in two.
  chips: {
    maxHeight: LINE,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.xs,
    rowGap: space.s,
    marginTop: 2,
    overflow: 'hidden',
  },
});

import { Text } from 'react-native';
import { getTimePeriodText } from '@/core/time/periodTexts';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { textStyles } from '@/ui/textStyles';

function planOf({ membershipInfo: plan }: User): string {
  if (plan?.is_premium) return Strings.overviewPremiumType;
  if (plan?.is_star_premium || plan?.is_new_ios_star_premium)
    return Strings.overviewStarPremiumType;
  return plan?.is_match_premium ? Strings.overviewMatchPremiumType : Strings.overviewNoPremiumType;
}

/** What a host wants to know of a member whom they may call. */
export const LeadLines = ({ member }: { member: User }) => (
  <>
    <Text
      style={textStyles.small}
    >{`${planOf(member)}, ${Strings.overviewCans}: ${member.coin ?? 0}`}</Text>
    {member.lastActive && (
      <Text style={textStyles.small}>
        {Strings.formatString(Strings.lastActive, getTimePeriodText(member.lastActive))}
      </Text>
    )}
  </>
);

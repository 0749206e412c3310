import { Text } from 'react-native';
import { getTimePeriodText } from '@/core/time/periodTexts';
import type { User } from '@/models/User';
import { textStyles } from '@/ui/textStyles';

/** Those who sell calls read them, in the language that they work in. */
function planOf({ membershipInfo: plan }: User): string {
  if (plan?.is_premium) return '金耀';
  if (plan?.is_star_premium || plan?.is_new_ios_star_premium) return '暢聊';
  return plan?.is_match_premium ? '加速' : '一般會員';
}

/** What a host wants to know of a member whom they may call. */
export const LeadLines = ({ member }: { member: User }) => (
  <>
    <Text style={textStyles.small}>{`${planOf(member)}, 罐頭: ${member.coin ?? 0}`}</Text>
    {member.lastActive && (
      <Text style={textStyles.small}>{`最後活躍: ${getTimePeriodText(member.lastActive)}`}</Text>
    )}
  </>
);

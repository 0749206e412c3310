import { Text } from 'react-native';
import { planName } from '@/core/planName';
import { getTimePeriodText } from '@/core/time/periodTexts';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { textStyles } from '@/ui/textStyles';

/** The facts about a member that matter to a host before a call. */
export const LeadLines = ({ member }: { member: User }) => (
  <>
    <Text
      style={textStyles.small}
    >{`${planName(member.membershipInfo)}, ${Strings.overviewCans}: ${commafy(member.coin ?? 0)}`}</Text>
    {member.lastActive && (
      <Text style={textStyles.small}>
        {Strings.formatString(Strings.lastActive, getTimePeriodText(member.lastActive))}
      </Text>
    )}
  </>
);

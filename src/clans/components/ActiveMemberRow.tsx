/*
 * Draws one row for a clan member with face, name, leader chip and activity, and opens their
 * profile on a press. The chip is a component of its own, so it can be used without the row.
 */
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { ClanRole } from '@/models/Clan';
import type { Navigator } from '@/platform/navigator/types';
import { Amount } from '@/rankings/Amount';
import { Avatar } from '@/ui/Avatar';
import { Chip } from '@/ui/Chip';
import { type Faced, faceOf } from '@/ui/faceOf';
import { openProfile } from '@/ui/members/openProfile';
import { NamedRow } from '@/ui/NamedRow';

interface ActiveMemberRowProps {
  member: Faced & { name?: string; role?: string };
  /**
   * Counts as 0 when it is undefined, so the row still shows a figure.
   */
  activity?: number;
  navigator: Navigator;
}

const LEADER = '#E40F5C';

/**
 * For another role, or none, this gives false, which React draws as nothing.
 */
export const LeaderChip = ({ role }: { role?: string }) =>
  role === ClanRole.President && <Chip text={Strings.clanViewLeader} colour={LEADER} />;

/** A member with their activity for the clan. */
export const ActiveMemberRow = ({ member, activity = 0, navigator }: ActiveMemberRowProps) => (
  <NamedRow
    name={member.name}
    badges={<LeaderChip role={member.role} />}
    face={
      <Avatar size={40} source={faceOf(member, member.profilePicture ? 'profile' : 'stranger')} />
    }
    trailing={<Amount sign="clan_fill_fire">{commafy(activity)}</Amount>}
    onPress={() => openProfile(member, navigator)}
  />
);

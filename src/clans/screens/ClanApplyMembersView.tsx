import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { SceneContainer } from '@/ui/SceneContainer';
import { SettledMember } from '../components/SettledMember';
import { settleRequest } from '../state/lead';
import { getOwnClan } from '../state/ownClan';
import { useTell } from '../state/useTell';

/** Where the leader lets members in. Whoever was let in stays in view until the screen closes. */
export default function ClanApplyMembersView({
  navigator,
}: ScreenProps<'views.ClanApplyMembersView'>) {
  const [members, setMembers] = useState(() => getOwnClan().applyMembers);
  const [accepted, setAccepted] = useState<readonly Clan[]>([]);
  /** Who else has come in since, only the service knows. */
  const [isFull] = useState(() => {
    const { members: all = [], membersLimit = Number.POSITIVE_INFINITY } = getOwnClan().clan ?? {};
    return all.length >= membersLimit;
  });
  const { tell, hint } = useTell();

  async function accept(member: Clan) {
    if (isFull) {
      tell(Strings.clanViewHintByPeople);
      return true;
    }
    if (!(await settleRequest(member.id ?? 0, true))) return false;
    setAccepted((others) => [...others, member]);
    return true;
  }
  async function refuse(member: Clan) {
    if (!(await settleRequest(member.id ?? 0, false))) return false;
    setMembers((others) => others.filter((other) => other !== member));
    return true;
  }
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        {members.length === 0 && (
          <EmptyState picture="img_match_cat" title={Strings.clanViewApplyJoin} />
        )}
        {members.map((member) => {
          const isDone = accepted.includes(member);
          return (
            <SettledMember
              key={member.id}
              member={member}
              navigator={navigator}
              tell={tell}
              choices={[
                {
                  text: isDone ? Strings.clanViewAcceptedMember : Strings.clanViewAcceptMember,
                  tone: 'primary',
                  isDone,
                  deed: () => accept(member),
                },
                {
                  text: Strings.clanViewDeleteMember,
                  tone: 'quiet',
                  isDone,
                  deed: () => refuse(member),
                },
              ]}
            />
          );
        })}
      </ScrollView>
      {hint}
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1 } });

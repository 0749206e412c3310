/*
 * Lists the requests to join, each with a button to accept and one to refuse. Open requests come
 * from the shared clan state, while accepted members are kept in the screen's own state, and both
 * are merged for drawing. Opening the screen also asks the service anew.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { Loaded } from '@/ui/Loaded';
import { SceneContainer } from '@/ui/SceneContainer';
import { useTell } from '@/ui/useTell';
import { SettledMember } from '../components/SettledMember';
import { isFull } from '../state/clanRules';
import { settleRequest } from '../state/lead';
import { getOwnClan, renewClan, useClan } from '../state/ownClan';

/**
 * Turns a falsy answer into an error, so that useReply sees a failure. The true carries nothing,
 * as the requests themselves arrive through useClan.
 */
async function askAnew(): Promise<true> {
  if (await renewClan(['applyMembers'])) return true;
  throw new Error('Nobody has said who would like to join');
}

/** The leader accepts requests to join. Accepted members stay in view until the screen closes. */
export default function ClanApplyMembersView({
  navigator,
}: ScreenProps<'views.ClanApplyMembersView'>) {
  const { applyMembers } = useClan();
  const [accepted, setAccepted] = useState<readonly Clan[]>([]);
  // Requests may have come since the clan was loaded.
  const reply = useReply(askAnew, applyMembers.length > 0 || undefined);
  /** Only the service knows how many have joined since. */
  const [wasFull] = useState(() => {
    // Read once, when the screen opens. A clan that isn't loaded counts as not full, which leaves
    // the decision to the service.
    const { clan } = getOwnClan();
    return clan !== undefined && isFull(clan);
  });
  const { tell, hint } = useTell();

  // Answers true for a full clan although nobody was accepted: the hint has been told here, and
  // false would stand for a service that didn't agree.
  async function accept(member: Clan) {
    if (wasFull) {
      tell(Strings.clanViewHintByPeople);
      return true;
    }
    if (!(await settleRequest(member.id ?? 0, true))) return false;
    // Several rows can wait at once. With [...accepted, member] the later answer would build on an
    // old array and drop the other member.
    setAccepted((others) => [...others, member]);
    return true;
  }
  // An accepted member has both buttons disabled and so can't be refused afterwards. as const
  // keeps the tones as literals, which the type of the choices needs.
  const choicesFor = (member: Clan, isDone: boolean) =>
    [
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
        deed: () => settleRequest(member.id ?? 0, false),
      },
    ] as const;

  // Accepted members keep their place.
  const members = [...accepted, ...applyMembers].sort((a, b) => (a.id ?? 0) - (b.id ?? 0));
  // With requests 3, 5 and 8, accepting 5 gives 5, 3, 8 when joined, and sorting brings back 3, 5,
  // 8. includes compares by reference, which fits because accepted rows are the very objects in
  // that array.
  return (
    <SceneContainer>
      <Loaded reply={reply}>
        {() => (
          <ScrollView contentContainerStyle={styles.page}>
            {members.length === 0 && (
              <EmptyState picture="img_match_cat" title={Strings.angelRadioView_emptyNow} />
            )}
            {members.map((member) => (
              <SettledMember
                key={member.id}
                member={member}
                navigator={navigator}
                tell={tell}
                choices={choicesFor(member, accepted.includes(member))}
              />
            ))}
          </ScrollView>
        )}
      </Loaded>
      {hint}
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1 } });

/*
 * Loads the clan with the given id and shows its face, name, badges, key members and description.
 * `useReply` holds the request and `Loaded` draws the page from its result, while `useMembership`
 * gives the viewer's own clan id; the join bar appears only without one. If that id turns from
 * undefined into this clan's while the page is open, the page greets the new member and loads the
 * clan again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { sameId } from '@/core/sameId';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Loaded } from '@/ui/Loaded';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { useTell } from '@/ui/useTell';
import { ClanBadges } from '../components/ClanBadges';
import { ClanDescription } from '../components/ClanDescription';
import { ClanFace } from '../components/ClanFace';
import { JoinBar } from '../components/JoinBar';
import { KeyMembers } from '../components/KeyMembers';
import { fetchClan } from '../state/ownClan';
import { useMembership } from '../state/useOwnClan';

/** A clan's public page. */
export default function ClanDetailView({ navigator, clanId }: ScreenProps<'views.ClanDetailView'>) {
  useScreenTracking('ClanDetailView');
  const reply = useReply(() => fetchClan(clanId ?? ''));
  const ownId = useMembership();
  const { tell, hint } = useTell();
  // Keeps the membership of the first render, as `useState` ignores later values. Whoever had a
  // clan by then is not greeted.
  const [before] = useState(ownId);
  // As an effect event it uses the latest `tell` and `reply` without being a dependency, so a new
  // identity of either cannot repeat the greeting.
  const welcome = useEffectEvent(() => {
    tell(Strings.chatroomViewClanEmptyTitle);
    reply.load();
  });
  // Others may let the member in while they look at the clan.
  useEffect(() => {
    // With `clanId` 7, an `ownId` going from undefined to 7 greets, and one going to 8 does
    // nothing.
    if (before === undefined && sameId(ownId, clanId)) welcome();
  }, [before, ownId, clanId]);
  return (
    <SceneContainer>
      <Loaded reply={reply}>
        {(clan) => (
          <>
            <ScrollView contentContainerStyle={styles.page}>
              <View style={styles.head}>
                <ClanFace clan={clan} size={136} />
                <View style={styles.name}>
                  <Text role="heading" numberOfLines={2} style={[textStyles.large, styles.words]}>
                    {clan.name}
                  </Text>
                  <ClanBadges clan={clan} />
                </View>
                <Text selectable style={textStyles.small}>{`ID: ${clan.id}`}</Text>
              </View>
              <KeyMembers clan={clan} navigator={navigator} />
              <ClanDescription text={clan.description} />
            </ScrollView>
            {ownId === undefined && <JoinBar clan={clan} tell={tell} />}
          </>
        )}
      </Loaded>
      {hint}
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.m, padding: space.l },
  head: { alignItems: 'center', gap: space.s, paddingBottom: space.m },
  name: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  words: { textAlign: 'center' },
});

/*
 * Shows four rankings behind one bar of tabs. The selected index picks the visible page, and the
 * others stay mounted but hidden, so they keep their state. The screen also fetches who is
 * streaming and shares that with the pages, which use it to mark faces and to decide where a press
 * leads.
 */
import { Activity, type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { sameId } from '@/core/sameId';
import { LeaderboardViewBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { ScreenProps } from '@/platform/navigator/types';
import { openProfile } from '@/ui/members/openProfile';
import { visitMember } from '@/ui/members/visitMember';
import { SceneContainer } from '@/ui/SceneContainer';
import { ClanRanking } from '../components/ClanRanking';
import { CoupleRanking } from '../components/CoupleRanking';
import { KindBar } from '../components/KindBar';
import { MemberRanking } from '../components/MemberRanking';
import type { RankingPageProps } from '../components/RankingPage';

/**
 * The label is a function so that its text is read at render, not when the module loads. The
 * button is both the tracking name and the React key, so it must differ between kinds.
 */
interface Kind {
  label: () => string;
  button: string;
  Page: ComponentType<RankingPageProps>;
}

/**
 * The pages are created once, outside the screen. Made during a render, they would be new
 * component types each time and lose their state.
 */
const kinds: readonly Kind[] = [
  {
    label: () => Strings.leaderboardView_premiumCharm,
    button: LeaderboardViewBtn.ViewCatnip,
    Page: (page) => <MemberRanking type="premium_charm" {...page} />,
  },
  {
    label: () => Strings.angelRadioView_giftRank,
    button: LeaderboardViewBtn.ViewGifts,
    Page: (page) => <MemberRanking type="gift" {...page} />,
  },
  {
    label: () => Strings.leaderboardView_clanRanking,
    button: LeaderboardViewBtn.ViewClan,
    Page: ClanRanking,
  },
  {
    label: () => Strings.leaderboardView_cpRanking,
    button: LeaderboardViewBtn.ViewCP,
    Page: CoupleRanking,
  },
];
/**
 * The index of the clan ranking in kinds, which has to change along with their order.
 */
const CLANS = 2;

export default function LeaderboardView({
  viewFrom,
  navigator,
}: ScreenProps<'views.LeaderboardView'>) {
  const { buttonClickEvent } = useScreenTracking('LeaderboardView');
  const [selected, select] = useState(viewFrom === 'clan' ? CLANS : 0);
  const { value: onAir } = useReply(() => ApiClient.sharedInstance().fetchStreamingUser());
  const { once } = useOneAtATime();

  // Until the reply is there nobody counts as on air, so a press opens the profile.
  const isOnAir: RankingPageProps['isOnAir'] = (id) =>
    onAir?.some((one) => sameId(one, id)) ?? false;
  // Somebody on air is visited in their room. Anybody else, including a member without an id, gets
  // their profile opened.
  function openMember(member: User) {
    const { id } = member;
    if (id !== undefined && isOnAir(id)) {
      void once(() => visitMember(id, navigator, 'leaderboardRanking'));
      return;
    }
    openProfile(member, navigator, { viewFrom: 'star' });
  }
  function turn(place: number) {
    buttonClickEvent(kinds[place]?.button ?? '');
    select(place);
  }

  // Activity runs a page's effects only while it is visible and runs them again when it returns. A
  // ranking therefore first loads when its tab is opened, and the check for empty periods is
  // repeated on each return.
  return (
    <SceneContainer>
      <KindBar
        tabs={kinds.map(({ label }) => ({ label: label() }))}
        page={selected}
        onChange={turn}
      />
      {kinds.map(({ button, Page }, place) => (
        <Activity key={button} mode={place === selected ? 'visible' : 'hidden'}>
          <View style={styles.page}>
            <Page navigator={navigator} isOnAir={isOnAir} openMember={openMember} />
          </View>
        </Activity>
      ))}
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

/*
 * Shows the live rooms of followed hosts as cards in lines. The rows come from the shared list
 * followedOnAir, are regrouped into lines for the paged view, and are drawn as one card per host.
 * A press enters that host's room, and an empty list offers a button that leaves the screen.
 */
import { StyleSheet, View } from 'react-native';
import { regrouped } from '@/core/regrouped';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { CARD_LINE, CardLineSkeleton, SideBySide } from '../components/CardLine';
import { linesOf } from '../components/lines';
import { HostGridCard } from '../HostGridCard';
import { mainLiveList } from '../state/contentTypes';
import { followedOnAir } from '../state/liveCompanions';
import { enterRoom } from '../state/press';

/**
 * Made once for the module, so every render hands the same list to the view.
 */
const inPairs = regrouped(followedOnAir, linesOf, ({ key }) => key);

/** The live rooms of followed hosts. A swipe opens the next one. */
export default function FollowingStreamerOnAirView({
  navigator,
}: ScreenProps<'views.FollowingStreamerOnAirView'>) {
  useScreenTracking('FollowingStreamerOnAirView');
  // Reads the rows at the press and not at the render, so the room gets the list as it is then.
  // They are the rows before regrouping, one after another, and not the lines.
  const enter = (member: User) =>
    enterRoom({ member, contentType: mainLiveList(), navigator }, followedOnAir.get().rows);
  return (
    <SceneContainer>
      <PagedListView
        list={inPairs}
        head={<View style={styles.head} />}
        draw={({ members }) => (
          <SideBySide>
            {members.map((host) => (
              <HostGridCard key={host.id} host={host} onPress={() => enter(host)} />
            ))}
          </SideBySide>
        )}
        skeleton={<CardLineSkeleton kind="rooms" />}
        empty={
          <EmptyState
            picture="img_match_cat"
            title={Strings.nobodyFollowedOnAir}
            action={{ text: Strings.allLiveRooms, onPress: () => navigator.pop() }}
          />
        }
        rowHeight={CARD_LINE}
      />
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ head: { height: getTheme().space.s } });

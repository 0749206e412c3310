/*
 * Draws the members it is given, in their order and with their activity amounts. It loads nothing
 * itself, and since the ids serve as row keys, no two members may share one.
 */
import { ScrollView } from 'react-native';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { ActiveMemberRow } from '../components/ActiveMemberRow';

export default function ClanMembersListView({
  navigator,
  members,
}: ScreenProps<'views.ClanMembersListView'>) {
  useScreenTracking('ClanMembersListView');
  return (
    <SceneContainer>
      <ScrollView>
        {members.map((member) => (
          <ActiveMemberRow
            key={member.id}
            member={member}
            activity={member.activityAmount}
            navigator={navigator}
          />
        ))}
      </ScrollView>
    </SceneContainer>
  );
}

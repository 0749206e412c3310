import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { ForumCard } from '../../ForumCard';
import { PostSkeleton } from '../../PostSkeleton';
import { NoPosts } from '../components/NoPosts';
import { PricedButton } from '../components/PricedButton';
import { useBroadcasts } from '../state/useBroadcasts';
import { useCards } from '../state/useCards';

/** Short messages to everybody who reads the forum. */
export default function ForumBroadcastView({
  navigator,
  loadForumBroadcastOnAir,
}: ScreenProps<'views.ForumBroadcastView'>) {
  const { buttonClickEvent } = useScreenTracking('ForumBroadcastView');
  useScreenView('ForumBroadcastView');
  const cards = useCards(navigator, buttonClickEvent);
  const { list, isSending, open } = useBroadcasts({
    navigator,
    track: buttonClickEvent,
    onSent: loadForumBroadcastOnAir,
  });
  return (
    <SceneContainer>
      <PagedListView
        list={list}
        draw={(post) => <ForumCard post={post} {...cards} />}
        skeleton={<PostSkeleton />}
        empty={<NoPosts />}
      />
      <PricedButton
        text={Strings.forumBroadcastView_comment}
        price={useUser()?.megaphoneConfig?.price ?? 0}
        busy={isSending}
        onPress={() => void open()}
      />
    </SceneContainer>
  );
}

import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { CreateByHashTagBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { ScreenProps } from '@/platform/navigator/types';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { SwipePages } from '@/ui/SwipePages';
import { TabBar } from '@/ui/TabBar';
import { textStyles } from '@/ui/textStyles';
import { NativeAdCard } from '../../components/NativeAdCard';
import { ForumCard } from '../../ForumCard';
import { openComposer } from '../../openComposer';
import { PostSkeleton } from '../../PostSkeleton';
import { NoPosts } from '../components/NoPosts';
import { useCards } from '../state/useCards';
import { useTagLists } from '../state/useTagLists';

const tabs = [
  { label: 'hashtagListView_hot', list: 'hot', name: 'HotHashtagList' },
  { label: 'hashtagListView_new', list: 'newest', name: 'NewHashtagList' },
  { label: 'hashtagListView_follow', list: 'followed', name: 'FollowHashtagList' },
] as const;
const LATEST = 1;

/** Posts with one tag, to which the member may add their own, or posts of one category. */
export default function HashtagListView({
  tagName,
  category,
  navigator,
}: ScreenProps<'views.HashtagListView'>) {
  const { buttonClickEvent } = useScreenTracking('HashtagListView', { tagName });
  useScreenView('HashtagListView');
  const cards = useCards(navigator, buttonClickEvent);
  const lists = useTagLists(tagName, category);
  const [page, setPage] = useState(0);
  const shown = tabs.slice(0, category ? tabs.length : tabs.length - 1);

  const [written, setWritten] = useState<number>();
  function turn(next: number) {
    setWritten(undefined);
    buttonClickEvent(shown[next]?.name ?? '');
    setPage(next);
  }
  function write() {
    buttonClickEvent(CreateByHashTagBtn.Create);
    void openComposer(navigator, {
      beginning: { tag_names: tagName ? [tagName] : [] },
      onPublished({ id }) {
        setPage(LATEST);
        setWritten(id);
      },
    });
  }
  const create = useEffectEvent(write);
  useEffect(() => {
    if (category) return;
    const component = 'button.CreateButton';
    const passProps = { create: () => create() };
    navigator.setButtons({ rightButtons: [{ id: 'create', component, passProps }] });
  }, [category, navigator]);

  const draw = (post: ArticleJson) => (
    <>
      {lists.hasAdBefore(post) && <NativeAdCard />}
      <ForumCard post={post} {...cards} />
    </>
  );
  return (
    <SceneContainer>
      <TabBar
        tabs={shown.map(({ label }) => ({ label: Strings[label] }))}
        page={page}
        onChange={turn}
      />
      <SwipePages
        page={page}
        onChange={turn}
        pages={shown.map(({ list }) => (
          <PagedListView
            key={list}
            list={lists[list]}
            draw={draw}
            skeleton={<PostSkeleton />}
            head={
              category ? (
                <Text style={[textStyles.small, styles.notice]}>
                  {Strings.forumCreate_sexyPictureNotice}
                </Text>
              ) : undefined
            }
            leadTo={list === 'newest' ? written : undefined}
            empty={<NoPosts write={category ? undefined : write} />}
          />
        ))}
      />
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ notice: { padding: getTheme().space.l } });

/*
 * Maps each kind of forum row to the component that draws it. The row brings the data, while
 * navigation, visibility and callbacks come from the page's context, so a feed needs to pass
 * nothing but the row.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '@/ui/textStyles';
import { NativeAdCard } from '../../components/NativeAdCard';
import { ForumCard } from '../../ForumCard';
import { useForumPage } from '../state/ForumPage';
import type { ForumRow } from '../state/ForumRow';
import { EventCard, PrivatePostsCard, PromotionCard } from './EventCards';
import { HostPair } from './HostPair';
import { KivoLiveCell } from './KivoLiveCell';
import { LiveCard, WaveCard } from './LiveCards';
import { PictureStrip } from './PictureStrip';

export function ListedRow({ row }: { row: ForumRow }) {
  const { navigator, isVisible, open, comment, buttonClickEvent } = useForumPage();
  // `kind` narrows the type, so `row.post` can be read only under 'post'. There is no default: a
  // new kind needs its own case here.
  switch (row.kind) {
    // The follow button depends on the row and not on the post: only recommended ones offer it.
    case 'post':
      return (
        <ForumCard
          post={row.post}
          navigator={navigator}
          pressRow={open}
          visible={isVisible}
          showFollowButton={row.isRecommended}
          fastComment={comment}
          activeEvent={buttonClickEvent}
        />
      );
    case 'promotion':
      return <PromotionCard campaign={row.campaign} />;
    case 'stream':
      return <KivoLiveCell stream={row.stream} />;
    case 'event':
      // This card and the next two get no data from the row: they read the user's settings or the
      // shared list of pictures.
      return <EventCard />;
    case 'privatePosts':
      return <PrivatePostsCard />;
    case 'pictures':
      return <PictureStrip />;
    case 'ad':
      return <NativeAdCard />;
    case 'hosts':
      return <HostPair hosts={row.hosts} />;
    case 'live':
      return <LiveCard host={row.host} />;
    case 'wave':
      return <WaveCard live={row.live} />;
    case 'words':
      // The row holds a key of `Strings`, so the wording is looked up when it is drawn.
      return <Text style={[textStyles.small, styles.words]}>{Strings[row.text]}</Text>;
  }
}

const styles = StyleSheet.create({
  words: { alignSelf: 'flex-start', padding: getTheme().space.l },
});

/*
 * Draws one square of the picture grid. The listed post is only the key to its current state in
 * `ForumUpdateStore`, and the veil and the lock both hang on that state's `locked`. The image icon
 * comes before the picture in the tree, so it lies beneath it wherever the two overlap.
 */
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { PictureFill } from '../../components/PictureFill';
import { authorOf } from '../../state/author';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
import { pictureOf } from '../../state/pictureOf';

interface GridCellProps {
  post: ArticleJson;
  onPress: () => void;
}

/** A picture in the grid, blurred until it has been bought. */
export function GridCell({ post: listed, onPress }: GridCellProps) {
  const post = ForumUpdateStore.usePost(listed);
  return (
    <Tappable
      aria-label={`${Strings.picture}, ${authorOf(post).name ?? ''}`}
      onPress={onPress}
      style={styles.cell}
    >
      <Icon name="icon_image" size={28} color={text.faint} />
      <PictureFill
        uri={pictureOf(post, 'thumb')}
        isVeiled={post.locked}
        lock={post.locked && <Icon name="icon_pwd" size={28} />}
      />
    </Tappable>
  );
}

const { surface, text, radius } = getTheme();
/**
 * `flex` shares the width of a row among its cells, and the aspect ratio derives the height from
 * it.
 */
const styles = StyleSheet.create({
  cell: {
    flex: 1,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.l,
    backgroundColor: surface.high,
  },
});

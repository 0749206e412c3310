import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { ForumUpdateStore } from '../../ForumUpdateStore';
import { authorOf } from '../../state/author';

interface GridCellProps {
  post: ArticleJson;
  onPress: () => void;
}

/** A picture among others, veiled until it has been bought. */
export function GridCell({ post: listed, onPress }: GridCellProps) {
  const post = ForumUpdateStore.usePost(listed);
  const { picture, locked } = post;
  const uri = picture?.thumb?.url ?? picture?.url;
  return (
    <Tappable
      aria-label={`${Strings.picture}, ${authorOf(post).name ?? ''}`}
      onPress={onPress}
      style={styles.cell}
    >
      <Icon name="icon_image" size={28} color={text.faint} />
      {uri && (
        <Image
          source={{ uri, cache: 'force-cache' }}
          blurRadius={locked ? BLUR : 0}
          style={[styles.picture, locked && styles.veiled]}
        />
      )}
      {locked && (
        <View style={styles.cover}>
          <Icon name="icon_pwd" size={28} />
        </View>
      )}
    </Tappable>
  );
}

const BLUR = 10;
const { surface, text } = getTheme();
const styles = StyleSheet.create({
  cell: {
    flex: 1,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: surface.high,
  },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  // Where a blurred picture ends, it fades into what is behind it.
  veiled: { transform: [{ scale: 1.15 }] },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: surface.veil,
  },
});

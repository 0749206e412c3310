/*
 * Fills one page of the reader with a picture. The post comes from `ForumUpdateStore` rather than
 * straight from the props, so blur, cropping and veil all go together once `locked` is no longer
 * set there.
 */
import { Image, StyleSheet } from 'react-native';
import { hh, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { Pressable } from '@/platform/pressable';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
import { pictureOf } from '../../state/pictureOf';

interface FullPictureProps {
  post: ArticleJson;
  onPress: () => void;
}

/** The picture of a post on the whole screen, blurred until it has been bought. */
export function FullPicture({ post, onPress }: FullPictureProps) {
  const now = ForumUpdateStore.usePost(post);
  const { locked } = now;
  return (
    <Pressable aria-label={Strings.picture} onPress={onPress} style={styles.page}>
      <Image
        source={{ uri: pictureOf(now, 'normal'), cache: 'force-cache' }}
        blurRadius={locked ? BLUR : 0}
        resizeMode={locked ? 'cover' : 'contain'}
        style={[styles.picture, locked && styles.veiled]}
      />
    </Pressable>
  );
}

const BLUR = 16;
/**
 * The veil enlarges the picture to 115 percent, and the page's hidden overflow cuts off what would
 * reach into the neighbouring pages.
 */
const styles = StyleSheet.create({
  page: { width: ww, height: hh, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  veiled: { transform: [{ scale: 1.15 }], opacity: 0.6 },
});

import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { ForumPurchaseHelper } from '../ForumPurchaseHelper';
import { isSensitive } from '../state/isSensitive';

interface PostPictureProps {
  post: ArticleJson;
  /** Fills the width of its place; in a list it is a small square. */
  isLarge?: boolean;
}

/** The picture of a post, veiled when it is sensitive or has not been bought. */
export function PostPicture({ post, isLarge = false }: PostPictureProps) {
  const isBuying = ForumPurchaseHelper.useIsBuying(post);
  const { picture, locked } = post;
  const { thumb, normal, url } = { ...picture, ...picture?.asset };
  const uri = (isLarge ? normal : thumb)?.url ?? url;
  if (!uri) return null;
  const isVeiled = locked || isSensitive(post);
  return (
    <View style={[styles.frame, isLarge ? styles.large : styles.small]}>
      {isLarge && <Icon name="icon_image" size={32} color={text.faint} />}
      <Image
        source={{ uri, cache: 'force-cache' }}
        aria-label={Strings.picture}
        blurRadius={isVeiled ? BLUR : 0}
        style={[styles.picture, isVeiled && styles.veiled]}
      />
      {locked && (
        <View style={styles.cover}>
          {isBuying ? <Spinner label={Strings.loading} /> : <Icon name="icon_pwd" />}
        </View>
      )}
    </View>
  );
}

const BLUR = 10;
const { radius, surface, text } = getTheme();
const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.l,
    backgroundColor: surface.fill,
  },
  small: { width: 64, height: 64 },
  large: { width: '100%', aspectRatio: 1 },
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

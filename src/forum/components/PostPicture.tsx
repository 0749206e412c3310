import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { CansLabel } from '@/ui/CansLabel';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Spoken } from '@/ui/Spoken';
import { Tappable } from '@/ui/Tappable';
import { ForumPurchaseHelper } from '../ForumPurchaseHelper';
import { isSensitive } from '../state/isSensitive';
import { pictureOf } from '../state/pictureOf';
import { PictureFill } from './PictureFill';

interface PostPictureProps {
  post: ArticleJson;
  /** Fills the width of its place; in a list it is a small square. */
  isLarge?: boolean;
  /** Lets the member buy a locked one. */
  unlock?: () => void;
}

/** The picture of a post, veiled when it is sensitive or has not been bought. */
export function PostPicture({ post, isLarge = false, unlock }: PostPictureProps) {
  const isBuying = ForumPurchaseHelper.useIsBuying(post);
  const uri = pictureOf(post, isLarge ? 'normal' : 'thumb');
  if (!uri) return null;
  const lock = isBuying ? <Spinner label={Strings.loading} /> : <Icon name="icon_pwd" />;
  const frame = [styles.frame, isLarge ? styles.large : styles.small];
  const content = (
    <>
      {isLarge && <Icon name="icon_image" size={32} color={text.faint} />}
      <PictureFill
        uri={uri}
        isVeiled={post.locked || isSensitive(post)}
        lock={post.locked && lock}
      />
    </>
  );
  if (!post.locked || !unlock) return <View style={frame}>{content}</View>;
  return (
    <Tappable disabled={isBuying} onPress={unlock} style={frame}>
      <Spoken>{Strings.forumlistView_buyTitle}</Spoken>
      {content}
      <View style={styles.price}>
        <CansLabel cans={post.price ?? 0} />
      </View>
    </Tappable>
  );
}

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
  price: { position: 'absolute', top: '58%' },
});

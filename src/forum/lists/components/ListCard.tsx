/*
 * Lays out a card from top to bottom: a head with face, name, tag and listeners, then picture,
 * title and children. It has no state and knows nothing of its source, so events, campaigns and
 * live rooms share it. All but the children lie in one pressable area; the children come after it,
 * so that pressing a button there does not open the card.
 */
import type { ReactNode } from 'react';
import { Image, type ImageStyle, type StyleProp, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface ListCardProps {
  face: ReactNode;
  /**
   * May be missing, as with an outside streamer without a name; the line for the tag stays.
   */
  name?: string;
  /** Its kind, in a word. */
  tag: { icon: GlyphName; text: string };
  /**
   * Cut after three lines. An empty title draws nothing: `Boolean` keeps a bare empty string from
   * ending up in a `View`, where React Native allows no text.
   */
  title?: string;
  /**
   * The style has to give a height or an aspect ratio, because the card sets just the width and a
   * remote image brings no size of its own. It is applied last and so wins over the card's style.
   */
  picture?: { url: string; style: StyleProp<ImageStyle> };
  /**
   * Only undefined hides it; a room with 0 listeners shows the 0.
   */
  listeners?: number;
  onPress: () => void;
  /** Buttons beside the press that opens it. */
  children?: ReactNode;
}

/** A card between the posts that is no post: from whom it is, its topic, and the way to it. */
export const ListCard = ({
  face,
  name,
  tag,
  title,
  picture,
  listeners,
  onPress,
  children,
}: ListCardProps) => (
  <View style={styles.card}>
    <Tappable onPress={onPress} style={styles.content}>
      <View style={styles.head}>
        {face}
        <View style={styles.names}>
          <Text numberOfLines={1} style={textStyles.strong}>
            {name}
          </Text>
          <View style={styles.line}>
            <Icon name={tag.icon} size={14} color={PINK} />
            <Text style={[textStyles.small, styles.tag]}>{tag.text}</Text>
          </View>
        </View>
        {listeners !== undefined && (
          <View style={styles.line}>
            <Icon name="icon_audio" size={16} color={text.quiet} />
            <Text style={textStyles.small}>{listeners}</Text>
          </View>
        )}
      </View>
      {picture && (
        <Image
          source={{ uri: picture.url, cache: 'force-cache' }}
          alt=""
          style={[styles.picture, picture.style]}
        />
      )}
      {Boolean(title) && (
        <Text numberOfLines={3} style={[textStyles.body, styles.title]}>
          {title}
        </Text>
      )}
    </Tappable>
    {children}
  </View>
);

/**
 * Colours the tag's icon and its text alike.
 */
const PINK = getTheme().heart;
const { space, surface, radius, text } = getTheme();
/**
 * `names` takes the free width of the head, which pushes the listener count to the far edge.
 */
const styles = StyleSheet.create({
  card: {
    gap: space.m,
    marginHorizontal: space.l,
    marginVertical: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  content: { gap: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  names: { flex: 1, alignItems: 'flex-start' },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  tag: { color: PINK },
  title: { alignSelf: 'flex-start' },
  picture: { width: '100%', borderRadius: radius.m, backgroundColor: surface.fill },
});

/*
 * Shows the links of a post as a low list and opens a dialog to change, delete or add one. The
 * links belong to the caller: each edit builds a new array from the given ones and hands it to
 * `change`, and nothing is kept here. A row opens the dialog with its own index, which is also its
 * key.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleLink } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';

interface PostLinks {
  links: readonly ArticleLink[];
  change: (links: readonly ArticleLink[]) => void;
  navigator: Navigator;
}

/** Lets the member change the link at a place of a new post, or add one. */
export function openLinkDialog({ links, change, navigator }: PostLinks, place = links.length) {
  // Puts any number of links in the place of one. With [a, b, c] and place 1, `replace(x)` gives
  // [a, x, c] and `replace()` gives [a, c]. With the default place 3 the first slice holds all
  // three and the last is empty, so x is appended.
  const replace = (...by: ArticleLink[]) =>
    change([...links.slice(0, place), ...by, ...links.slice(place + 1)]);
  // For a new link, `links[place]` lies past the end, so the dialog gets an undefined `item`.
  const dismiss = navigator.showLightBox({
    screen: 'views.LinkPreviewSettingView',
    label: Strings.forum_link_title,
    passProps: {
      item: links[place],
      // Wrapped, because `dismiss` has no value yet while these props are built. It is read only
      // when the dialog calls this.
      dismiss: () => dismiss(),
      handleInsertLink: replace,
      // Passes no link on, whatever the dialog calls it with, so the place is removed and not
      // refilled.
      handleDeleteLink: () => replace(),
    },
    style: { backgroundBlur: 'none', backgroundColor: 'rgba(0,0,0,0.4)' },
  });
}

/** The links of a post that is being written. */
export const PostLinkList = (props: PostLinks) =>
  props.links.length > 0 && (
    <ScrollView scrollEnabled={props.links.length > SEEN} style={styles.list}>
      {props.links.map(({ link, description }, place) => (
        <Row
          // biome-ignore lint/suspicious/noArrayIndexKey: the same link may stand there twice
          key={place}
          onPress={() => openLinkDialog(props, place)}
          style={styles.row}
        >
          <View style={styles.badge}>
            <Icon name="icon_link" size={20} />
          </View>
          <View style={styles.texts}>
            <Text numberOfLines={1} style={textStyles.body}>
              {description}
            </Text>
            <View style={styles.line} />
            <Text numberOfLines={1} style={[textStyles.small, styles.link]}>
              {link}
            </Text>
          </View>
        </Row>
      ))}
    </ScrollView>
  );

/**
 * Rows that fit without scrolling: the list grows to 2 * 72 = 144 at most, and scrolling starts
 * with the third link.
 */
const SEEN = 2;
const ROW = 72;
const { surface, radius, space, linkBlue } = getTheme();
const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: SEEN * ROW },
  row: { height: ROW },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.high,
  },
  texts: { flex: 1, gap: space.xs },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: surface.line },
  link: { color: linkBlue },
});

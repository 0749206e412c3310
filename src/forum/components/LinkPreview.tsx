/*
 * Turns a link from a post into a card that opens it. The address is completed first, and that one
 * form serves for the request, the fallback title, the host line and the press. The card is usable
 * at once, and title, picture and description fill in when the preview arrives.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import type { LinkPreviewJson } from '@/api/routes/forum';
import { fullAddress } from '@/core/linkAddress';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import type { ArticleLink } from '@/models/ArticleJson';
import { openUrl } from '@/platform/links';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/** A link in a post, with the preview of its page. Until that has come, or without one, the address is shown. */
export function LinkPreview({ link: written, description }: ArticleLink) {
  const link = fullAddress(written);
  // Starts empty rather than undefined, so the fields can be read before the answer. A failed
  // request leaves it as it is, and the card goes on showing the address.
  const [page, setPage] = useState<LinkPreviewJson>({});
  useEffect(() => {
    ApiClient.sharedInstance()
      .fetchLinkPreview({ url: link })
      .then(setPage, () => {});
  }, [link]);
  // Takes what follows the scheme up to the first slash, question mark, hash or space, so a port
  // stays in. With another scheme there is no match, and nothing is drawn, not even the
  // description.
  const [, host] = /^https?:\/\/([^/?#\s]+)/i.exec(link) ?? [];
  if (!host) return null;
  return (
    <View style={styles.link}>
      {typeof description === 'string' && <Text style={textStyles.body}>{description}</Text>}
      <Tappable role="link" onPress={() => quietly(() => openUrl(link))} style={styles.card}>
        {page.picture && <Image source={{ uri: page.picture }} alt="" style={styles.picture} />}
        <View style={styles.texts}>
          <Text numberOfLines={2} style={textStyles.strong}>
            {page.title ?? link}
          </Text>
          {page.description && (
            <Text numberOfLines={2} style={textStyles.small}>
              {page.description}
            </Text>
          )}
          <Text numberOfLines={1} style={[textStyles.caption, styles.host]}>
            {host}
          </Text>
        </View>
      </Tappable>
    </View>
  );
}

const { space, radius, surface, linkBlue } = getTheme();
/**
 * The picture has no height of its own: the row stretches it to the height of the card, and
 * `overflow` trims it to the rounded corners.
 */
const styles = StyleSheet.create({
  link: { gap: space.s },
  card: {
    minHeight: 72,
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  picture: { width: 96 },
  texts: { flex: 1, justifyContent: 'center', padding: space.m },
  host: { color: linkBlue },
});

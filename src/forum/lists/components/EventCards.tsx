/*
 * Fills `ListCard` for three kinds of row that are no posts: an event, the private pictures and a
 * campaign. The first two read their content from the current user's settings, the third gets it
 * as a prop. Navigation and click reports come from `useForumPage`, so the cards work only inside
 * its provider. A voice is handed over as a child of the card, which keeps its button apart from
 * the press that opens the card.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { PromotionBannerBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { VoiceCell } from '@/media/VoiceCell';
import { Avatar } from '@/ui/Avatar';
import { openBanner } from '@/ui/banners/openBanner';
import { ImageAssets } from '@/ui/images';
import { openTag } from '../../state/openTag';
import { useForumPage } from '../state/ForumPage';
import type { Campaign } from '../state/ForumRow';
import { ListCard } from './ListCard';

/**
 * A function, so that the texts are read from `Strings` at each render and not once when the
 * module loads.
 */
const official = () =>
  ({
    face: <Avatar source={ImageAssets.img_avatar_olicon} size={40} />,
    name: Strings.forumBannerCard_official,
    tag: { icon: 'icon_tab_prom', text: Strings.forumBannerCard_active },
  }) as const;

/**
 * Without an address it gives undefined, and `ListCard` then leaves the picture out. It may use
 * `styles` from further down because it is called only while rendering.
 */
const pictureOf = (url?: string) => (url ? { url, style: styles.picture } : undefined);

/** Invites to write posts for an event. */
export function EventCard() {
  const { navigator, isVisible, buttonClickEvent } = useForumPage();
  // With no user or no event settings every field is undefined: the card still appears, but
  // without title, picture or voice.
  const { tag_name: tagName, picture_url, title, voice } = useUser()?.forumEventConfig ?? {};
  function open() {
    openTag(navigator, tagName);
    buttonClickEvent('ForumBannerCardDetail');
  }
  return (
    <ListCard {...official()} title={title} picture={pictureOf(picture_url)} onPress={open}>
      {voice && (
        <VoiceCell
          value={voice}
          visible={isVisible}
          track={() => buttonClickEvent('ForumBannerCardAudio')}
        />
      )}
    </ListCard>
  );
}

/** Leads to the pictures that cost something. */
export function PrivatePostsCard() {
  // `isVisible` goes to the voice cell, which is thus told when the forum is not in view.
  const { navigator, isVisible, buttonClickEvent } = useForumPage();
  // Falls back to an empty object like the event card, so missing settings leave just the fixed
  // name, tag and eyes.
  const { picture_url, title, voice } = useUser()?.privatePicturePost ?? {};
  function open() {
    navigator.push({
      screen: 'views.ForumPrivateGridView',
      title: Strings.forum_private_card,
      navigatorStyle: { navBarNoBorder: true },
    });
    buttonClickEvent('ForumPrivateCardDetail');
  }
  return (
    <ListCard
      face={
        <View style={styles.eyes}>
          <Text aria-hidden style={styles.sign}>
            👀
          </Text>
        </View>
      }
      name={Strings.privatePostCollection}
      tag={{ icon: 'icon_clock', text: Strings.forAShortTime }}
      title={title}
      picture={pictureOf(picture_url)}
      onPress={open}
    >
      {voice && (
        <VoiceCell
          value={voice}
          visible={isVisible}
          track={() => buttonClickEvent('ForumPrivateCardAudio')}
        />
      )}
    </ListCard>
  );
}

/** A campaign that the service has put between the posts. */
export function PromotionCard({ campaign }: { campaign: Campaign }) {
  const { navigator, buttonClickEvent } = useForumPage();
  const { action, banner_url, title } = campaign;
  return (
    <ListCard
      {...official()}
      title={title}
      picture={banner_url ? { url: banner_url, style: styles.banner } : undefined}
      onPress={() => {
        // The promise is not awaited, so the click is reported whether or not the banner has
        // opened yet.
        void openBanner(campaign, navigator, () => {});
        // The campaign's action is appended to the button name, which keeps the campaigns' clicks
        // apart in tracking.
        buttonClickEvent(`${PromotionBannerBtn.ClickPromotionBannerFromForum}${action}`);
      }}
    />
  );
}

const { radius, surface } = getTheme();
/**
 * The two picture styles size differently: `picture` has a fixed height, while `banner` follows
 * the width, so a card content 300 wide gets a banner about 83 high.
 */
const styles = StyleSheet.create({
  picture: { height: 96 },
  banner: { aspectRatio: 1 / 0.276 },
  eyes: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.ground,
  },
  sign: { fontSize: 20 },
});

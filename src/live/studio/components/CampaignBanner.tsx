/*
 * Draws one campaign as a radio button with its picture, and a second button for the campaign's
 * page if it has one. Whether it is chosen comes from the parent, as do the answers to both
 * presses, so the banner itself remembers nothing.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { RadioCampaign } from '@/api/routes/sideServices';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';

interface CampaignBannerProps {
  campaign: RadioCampaign;
  /**
   * The parent must set this for one banner at a time, as banners know nothing of each other.
   */
  isChosen: boolean;
  onPress: () => void;
  openPage: (url: string) => void;
}

/** A campaign that the stream can join. */
export function CampaignBanner({ campaign, isChosen, onPress, openPage }: CampaignBannerProps) {
  // `name_id` stands in only for an undefined name, not for an empty one or null.
  const { name = campaign.name_id, banner, event_page_url: page } = campaign;
  // The info button lies beside the toggle, not within it, so that opening the page does not also
  // choose the campaign.
  return (
    <View>
      <Toggle
        role="radio"
        label={name}
        checked={isChosen}
        onPress={onPress}
        style={[styles.banner, isChosen && styles.chosen]}
      >
        <Text style={[textStyles.strong, styles.name]}>{name}</Text>
        <Image source={{ uri: String(banner ?? '') }} style={styles.picture} />
        {isChosen && (
          <View style={styles.tag}>
            <Icon name="icon_check" size={14} />
            <Text style={[textStyles.caption, styles.words]}>{Strings.selectLanguage}</Text>
          </View>
        )}
      </Toggle>
      {page && (
        <IconButton
          icon="icon_info"
          label={Strings.moreAboutEvent}
          onPress={() => openPage(page)}
          style={styles.info}
        />
      )}
    </View>
  );
}

const { olBlue, solid, space, radius, surface, touch } = getTheme();
/**
 * The banner's height follows the screen's width: if `ww` were 390 and `space.l` 16, it would be
 * 358 * 0.2674, rounded to 96. The border is there from the start, but transparent, so that
 * choosing a campaign does not shift the content.
 */
const styles = StyleSheet.create({
  banner: {
    height: Math.round((ww - 2 * space.l) * 0.2674),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  chosen: { borderColor: olBlue },
  // Visible until the picture has loaded.
  name: { paddingHorizontal: touch, textAlign: 'center' },
  picture: StyleSheet.absoluteFill,
  tag: {
    position: 'absolute',
    start: 0,
    top: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    // Pictures have their title below it.
    paddingVertical: 2,
    borderBottomEndRadius: radius.m,
    backgroundColor: solid.blue,
  },
  words: { color: 'white' },
  info: {
    position: 'absolute',
    end: space.xs,
    top: space.xs,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});

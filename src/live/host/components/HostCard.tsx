/*
 * Shows the host's face, badges and name above the room's figures, all within one button that
 * opens the member card. HostCard takes the profile from the room's facts. Counters subscribes to
 * the figures itself, from three different stores, so a new figure needn't redraw the face and the
 * name.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getStreamerCampaignBadge } from '@/core/decorations/owned';
import { getTheme, ww } from '@/core/Theme';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { commafy, shortCount, shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { decorationPicture, ImageAssets } from '@/ui/images';
import { Spoken } from '@/ui/Spoken';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { FramedFace } from '../../people/FramedFace';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';
import { SHADE } from './shade';

/** The host, with the room's figures so far. */
export function HostCard() {
  const { about, panels, host } = useRoom();
  const report = useButtonReport();
  const user = about.usePart((room) => room.user);
  // Until the profile has an id, the one from the room's host is used, so the face and badges can
  // be looked up early. These defaults replace undefined, but not null.
  const { id = host.id ?? '', name = '', continuousStreamBadgeInfo: streak } = user;
  // The streak's badge comes first and needs both a level above zero and a picture. The addresses
  // also serve as React keys below, so they should differ from each other.
  const badges = [
    ...(streak?.current_level && streak.image_url ? [streak.image_url] : []),
    ...getStreamerCampaignBadge(id),
  ];
  // The member card gets the full name, while this card shows the shortened one.
  function open() {
    report(OrlemLiveViewBtn.ClickLiveStreamerAvatar);
    panels.showPanel('memberCard', { id, name });
  }
  return (
    <Tappable onPress={open} style={styles.card}>
      <FramedFace id={id} source={faceOf(user)} size={32} />
      <View style={styles.words}>
        <View style={styles.line}>
          {badges.map((url) => (
            <Image key={url} aria-hidden source={decorationPicture(url)} style={styles.badge} />
          ))}
          <Text numberOfLines={1} style={[textStyles.small, styles.name]}>
            {shortName(name)}
          </Text>
        </View>
        <Counters />
      </View>
    </Tappable>
  );
}

function Counters() {
  const { about, gifts, hostInfo } = useRoom();
  const userCount = about.usePart((room) => room.userCount);
  const likes = hostInfo.standing.usePart(({ likesCount }) => likesCount);
  // Both amounts may have fractions, so the sum is rounded down only when shown: 1200.5 + 34.75 =
  // 1235.25 becomes 1235.
  const catnip = gifts.totals.usePart(
    ({ catnipOriginal, giftCount }) => catnipOriginal + giftCount,
  );
  // This switch comes from useUser, not from the room. Without a user or the configuration, the
  // likes are left out.
  const hasLikes = useUser()?.enablePresentTolikesConfig?.enabled;
  return (
    <View style={styles.figures}>
      <Counter
        icon="icon_audio"
        name={Strings.angelRadioView_currentNumber}
        text={String(userCount)}
      />
      <Counter icon="icon_mint" name={Strings.profileCatnip} text={commafy(Math.floor(catnip))} />
      {hasLikes && (
        <View style={styles.counter}>
          <Image aria-hidden source={ImageAssets.img_icon_like} style={styles.like} />
          <Spoken>{Strings.like}</Spoken>
          <Text style={styles.figure}>{shortCount(likes)}</Text>
        </View>
      )}
    </View>
  );
}

interface CounterProps {
  icon: GlyphName;
  /** The name of the figure. */
  name: string;
  /**
   * Already formatted by the caller, since the figures differ: plain digits for the people in the
   * room, commafy for the catnip.
   */
  text: string;
}

/**
 * The prop is renamed to figure because text would hide the theme's colours of that name, which
 * the icon needs.
 */
const Counter = ({ icon, name, text: figure }: CounterProps) => (
  <View style={styles.counter}>
    <Icon name={icon} size={10} color={text.quiet} />
    <Spoken>{name}</Spoken>
    <Text style={styles.figure}>{figure}</Text>
  </View>
);

const { space, radius, text } = getTheme();
/**
 * The card's basis leaves 204 points of the width to the rest of the bar: a ww of 360 gives 156,
 * and from 388 on it stays at 184. The figures may wrap, but their row is just one line of 14
 * points high. A counter that doesn't fit therefore moves to a hidden second line instead of being
 * cut in the middle.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 48,
    // Fixed for all figures, with room for the button beside it.
    flexBasis: Math.min(184, ww - 204),
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingStart: space.m,
    paddingEnd: space.m,
    borderTopEndRadius: radius.round,
    borderBottomEndRadius: radius.round,
    backgroundColor: SHADE,
  },
  words: { flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  // On narrow screens the last figure is left out entirely.
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, height: 14, overflow: 'hidden' },
  counter: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  figure: { fontSize: 10, lineHeight: 14, color: text.normal },
  badge: { width: 12, height: 12 },
  name: { flexShrink: 1, color: text.strong, fontWeight: '600' },
  like: { width: 10, height: 10, tintColor: text.quiet },
});

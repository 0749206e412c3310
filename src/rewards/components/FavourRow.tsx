/*
 * Draws a row for one favour, with its icon, its text and the cans it brings. `FavourRow` only
 * displays what it is given; `VideoRow` wraps it and works out `isComing` from the preparation of
 * a rewarded video. While that is true, a spinner replaces the cans and the row can't be pressed.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { RewardedAdManager, VideoUnit } from '@/core/ads/RewardedAdManager';
import { getTheme } from '@/core/Theme';
import { useReply } from '@/core/useReply';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { ListRow } from '@/ui/ListRow';
import { Spinner } from '@/ui/Spinner';
import { textStyles } from '@/ui/textStyles';
import type { Favour } from '../state/favours';

interface FavourRowProps {
  favour: Favour;
  /** It can't be begun yet. */
  isComing?: boolean;
  onPress: () => void;
}

/** A favour, and the cans that it brings. */
export const FavourRow = ({ favour, isComing = false, onPress }: FavourRowProps) => (
  <ListRow
    title={favour.text}
    disabled={isComing}
    onPress={onPress}
    leading={
      <View style={styles.sign}>
        <Icon name={favour.icon} size={22} color={GOLD} />
      </View>
    }
    trailing={
      isComing ? (
        <Spinner size={20} label={Strings.loading} />
      ) : (
        <View style={styles.cans}>
          <Image source={ImageAssets.can_s} style={styles.can} />
          <Text style={textStyles.strong}>x {commafy(favour.coin)}</Text>
          <Icon name="icon_next" size={18} color={text.quiet} />
        </View>
      )
    }
  />
);

/**
 * Resolves to true because `VideoRow` tests the value for truth. Without it, a prepared video
 * would look like one that is still loading.
 */
const fetchVideo = async () => {
  await RewardedAdManager.sharedInstance().prepare(VideoUnit.FreeCans);
  return true;
};

/** The video comes while the member reads. Where there is none, a press asks again and says so. */
export function VideoRow(props: FavourRowProps) {
  // Three cases: neither value nor error means still coming, a value means ready, and an error
  // also enables the row, so that a press can reach `onPress`.
  const { value, error } = useReply(fetchVideo);
  return <FavourRow {...props} isComing={!value && !error} />;
}

const GOLD = '#ffdd4d';
export const ROW = 60;

/**
 * The components above use these constants only when they render, after the whole module has run,
 * so the order is sound.
 */
const { space, radius, surface, text, touch } = getTheme();
const styles = StyleSheet.create({
  sign: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  cans: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  can: { width: 20, height: 20 },
});

import { Image, StyleSheet, Text, View } from 'react-native';
import { RewardedAdManager, VideoUnit } from '@/core/ads/RewardedAdManager';
import { getTheme } from '@/core/Theme';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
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

/** What the member can do, and the cans that it brings. */
export const FavourRow = ({ favour, isComing = false, onPress }: FavourRowProps) => (
  <ListRow
    title={favour.text}
    disabled={isComing}
    onPress={onPress}
    trailing={
      isComing ? (
        <Spinner size={20} label={Strings.loading} />
      ) : (
        <View style={styles.cans}>
          <Image source={ImageAssets.can_s} style={styles.can} />
          <Text style={textStyles.strong}>x {favour.coin}</Text>
        </View>
      )
    }
  />
);

const fetchVideo = async () => {
  await RewardedAdManager.sharedInstance().prepare(VideoUnit.FreeCans);
  return true;
};

/** The video comes while the member reads. Where there is none, a press asks again and says so. */
export function VideoRow(props: FavourRowProps) {
  const { value, error } = useReply(fetchVideo);
  return <FavourRow {...props} isComing={!value && !error} />;
}

const styles = StyleSheet.create({
  cans: { flexDirection: 'row', alignItems: 'center', gap: getTheme().space.xs },
  can: { width: 20, height: 20 },
});

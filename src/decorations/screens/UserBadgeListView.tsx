/*
 * Shows a wall of badges under a bar of its own, or an explanation when there are none. The list
 * comes in whole with the screen's props and nothing is fetched here; its count goes into the
 * title and alone decides between the grid and the empty state.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { BackArrow } from '@/platform/navigator/BackArrow';
import { BAR_HEIGHT } from '@/platform/navigator/NavBar';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { ImageAssets } from '@/ui/images';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { BadgeGrid } from '../components/BadgeGrid';

/** All honor badges of a member. */
export default function UserBadgeListView({
  list,
  navigator,
}: ScreenProps<'views.UserBadgeListView'>) {
  useScreenTracking('UserBadgeListView');
  const { top } = useSafeAreaInsets();
  // The list may be false as well as absent, and both end as a count of 0 without badges.
  const { count = 0, badges_info } = list || {};
  // The picture comes first and is absolute, so it fills the scene behind the bar and the badges.
  return (
    <SceneContainer isDark>
      <Image source={ImageAssets.img_badge_background} aria-hidden style={styles.ground} />
      <View style={[styles.bar, { paddingTop: top }]}>
        <BackArrow color="white" onPress={() => navigator.pop()} />
        <Text role="heading" numberOfLines={1} style={[textStyles.title, styles.title]}>
          {Strings.formatString(Strings.honorBadgeWall, count)}
        </Text>
        <View style={styles.balance} />
      </View>
      {count > 0 ? (
        <ScrollView contentContainerStyle={styles.wall}>
          <BadgeGrid badges={badges_info} navigator={navigator} />
        </ScrollView>
      ) : (
        <EmptyState
          picture="image_badge_default"
          title={Strings.noHonorBadge}
          text={Strings.honorBadgeInformation}
        />
      )}
    </SceneContainer>
  );
}

const { space } = getTheme();
/**
 * The empty balance at the end of the bar takes BAR_HEIGHT, so that the title isn't centred just
 * in what the back arrow leaves.
 */
const styles = StyleSheet.create({
  ground: { position: 'absolute', width: '100%', height: '100%' },
  bar: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, textAlign: 'center' },
  balance: { width: BAR_HEIGHT },
  wall: { paddingVertical: space.l },
});

/*
 * Draws a short preview of a member's honor badges under a title with their number. The number
 * decides what follows: words for none, the grid alone, or the grid with a button below it. The
 * grid opens single badges itself, while the button pushes the screen with the whole list, so both
 * need the same navigator.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { HonorBadgeList } from '@/api/routes/levels';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { leftToRight } from '@/platform/direction';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { BadgeGrid, COLUMNS } from './components/BadgeGrid';

interface HonorBadgePanelProps {
  /** Nothing until it has arrived. */
  list?: HonorBadgeList | false;
  navigator: Navigator;
}

/**
 * Two full rows of the grid, 14 badges at 7 columns; it follows when `COLUMNS` changes.
 */
const SHOWN = 2 * COLUMNS;

/** A member's first honor badges, and the way to all of them. */
export function HonorBadgePanel({ list, navigator }: HonorBadgePanelProps) {
  // Both `undefined` and `false` become an empty object here, which gives a count of 0 and the
  // words for no badges.
  const { count = 0, badges_info } = list || {};
  // Passes on the whole list, not the 14 cut out for the grid. The button that calls it is drawn
  // from a count of 15 upwards.
  const openWall = () =>
    navigator.push({
      screen: 'views.UserBadgeListView',
      title: Strings.formatString(Strings.honorBadgeWall, count),
      navigatorStyle: { navBarHidden: true },
      passProps: { list },
    });
  return (
    <View style={styles.panel}>
      <View style={[leftToRight, styles.title]}>
        <Image source={ImageAssets.img_deco_stars_left} style={styles.stars} />
        <Text role="heading" style={textStyles.strong}>
          {Strings.formatString(Strings.honorBadge, count)}
        </Text>
        <Image source={ImageAssets.img_deco_stars_right} style={styles.stars} />
      </View>
      {count > 0 ? (
        <BadgeGrid badges={badges_info?.slice(0, SHOWN)} navigator={navigator} />
      ) : (
        <Text style={textStyles.small}>{Strings.noHonorBadge}</Text>
      )}
      {count > SHOWN && (
        <Tappable aria-label={Strings.honorBadgeViewMore} onPress={openWall} style={styles.more}>
          <Text style={textStyles.small}>{Strings.honorBadgeViewMore}</Text>
          <Icon name="icon_next" size={12} color={text.quiet} />
        </Tappable>
      )}
    </View>
  );
}

const { space, text, touch } = getTheme();
const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: space.s },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  stars: { width: 48, height: 16 },
  more: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.l,
  },
});

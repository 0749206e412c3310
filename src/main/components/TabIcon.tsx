/*
 * Keeps the look of every main tab in one table, and draws a tab's icon and label from it. tabName
 * reads the same table, so the visible label and the name that the bar gives to screen readers
 * agree. The caller passes in the selection, the count and the greeting; nothing is remembered
 * here.
 */
import { Image, ImageBackground, StyleSheet, Text, View } from 'react-native';
import type { TabId } from '@/core/mainScreen/UserTabs';
import { getTheme } from '@/core/Theme';
import { cappedCount } from '@/core/wording';
import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { ImageAssets, type PictureName } from '@/ui/images';

/**
 * The greeting's loop gets half of this, 500 ms, for the way between its two sizes.
 */
const PULSE_MS = 1000;

interface Look {
  /**
   * A tab without one is called DEV by tabName.
   */
  label?: MessageKey;
  /** The label's colour when the tab is selected, and otherwise. */
  colors: readonly [selected: string, other: string];
  /**
   * Keeps its own colours; a tab that is not selected shows it at an opacity of 0.6.
   */
  picture?: PictureName;
  /**
   * Replaces the picture while the tab is selected. Without it the same picture serves both
   * states.
   */
  selectedPicture?: PictureName;
  /** For tabs without a picture; drawn in the label's colour. */
  glyph?: GlyphName;
}

/**
 * The second colour is as faint as styles.resting makes the picture, so that label and picture dim
 * together. Change both or neither.
 */
const white = ['white', 'rgba(255, 255, 255, 0.6)'] as const;
const blue = [getTheme().linkBlue, '#9B9B9B'] as const;

/**
 * Being a Record over TabId, it fails the type check when a new tab has no look, so the lookups
 * below need no fallback.
 */
const looks: Record<TabId, Look> = {
  ollive: { label: 'tabLive', colors: white, picture: 'icon_tab_live' },
  angel: { label: 'onlineTabView_selected', colors: blue, glyph: 'icon_tab_star' },
  star: { label: 'tabStar', colors: white, picture: 'icon_tab_online' },
  live: { label: 'tabLive', colors: blue, glyph: 'icon_tab_live' },
  game: {
    label: 'tabGame',
    colors: blue,
    picture: 'img_game_icon',
    selectedPicture: 'img_game',
  },
  match: { label: 'tabMatch', colors: white, picture: 'icon_tab_match' },
  forum: { label: 'tabForum', colors: white, picture: 'icon_tab_forum' },
  discover: { label: 'tabDiscover', colors: white, picture: 'icon_tab_discover' },
  message: { label: 'tabChat', colors: white, picture: 'icon_tab_chat' },
  prom: { label: 'tabProm', colors: blue, glyph: 'icon_tab_prom' },
  foolsday: { label: 'tabCampaign', colors: blue, glyph: 'icon_tab_shop' },
  dev: { colors: blue, glyph: 'icon_tab_shop' },
};

/** A main tab's name, for its bar and for screen readers. */
export const tabName = (id: TabId): string => {
  const { label } = looks[id];
  return label ? Strings[label] : 'DEV';
};

interface TabIconProps {
  id: TabId;
  selected: boolean;
  /** Followed streamers who are on air; the live tab shows their number. */
  count?: number;
  /** Somebody waits to be answered. */
  greets?: boolean;
}

/** A main tab's icon with its label. The button around it has the name for screen readers. */
export function TabIcon({ id, selected, count = 0, greets }: TabIconProps) {
  const { colors, picture, selectedPicture, glyph } = looks[id];
  const color = colors[selected ? 0 : 1];
  // The game tab changes from img_game_icon to img_game when selected, while match has
  // icon_tab_match both times. Tabs with a glyph get undefined here, and only the Icon is drawn.
  // On the live tab a count above 0 takes precedence over this picture, and its number stays at
  // full strength even when the tab is not selected.
  const shown = (selected && selectedPicture) || picture;
  return (
    <View style={styles.tab}>
      {id === 'ollive' && count > 0 ? (
        <ImageBackground
          source={ImageAssets.icon_tab_live_number}
          resizeMode="contain"
          style={styles.picture}
        >
          <Text style={styles.count}>{cappedCount(count)}</Text>
        </ImageBackground>
      ) : (
        shown && (
          <Image
            source={ImageAssets[shown]}
            resizeMode="contain"
            style={[styles.picture, !selected && styles.resting]}
          />
        )
      )}
      {glyph && <Icon name={glyph} size={28} color={color} />}
      <Text numberOfLines={1} style={[styles.label, { color }]}>
        {tabName(id)}
      </Text>
      {greets && (
        <Loop
          from={{ scale: 1 }}
          to={{ scale: 1.15 }}
          ms={PULSE_MS / 2}
          swings
          style={styles.greeting}
        >
          <Text style={styles.hand}>{Strings.tooltipMessage}</Text>
        </Loop>
      )}
    </View>
  );
}

/**
 * The greeting ends 8 before the middle, on the other side from the bar's unread dot, which begins
 * 6 after it. Being absolute, it moves neither icon nor label when it comes and goes.
 */
const styles = StyleSheet.create({
  greeting: { position: 'absolute', top: -1, end: '50%', marginEnd: 8 },
  hand: { fontSize: 14, lineHeight: 18 },
  tab: { maxWidth: '100%', alignItems: 'center', justifyContent: 'center' },
  picture: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  resting: { opacity: 0.6 },
  count: { color: 'white', fontSize: 9, fontWeight: '700' },
  label: { maxWidth: '100%', fontSize: 10, marginTop: 2 },
});

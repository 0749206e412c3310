/*
 * Draws a row of equally wide buttons and a marker that glides under the selected one. The counts
 * are sorted into two records, one for the red dots and one for the names that screen readers
 * speak. A press goes through open to changeTab; the choice comes back through useSelectedTab,
 * which moves the marker and lights the icon.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { changeTab, useSelectedTab } from '@/core/mainScreen/mainTabs';
import { type TabId, UserTabs } from '@/core/mainScreen/UserTabs';
import { useUnreadCounts } from '@/core/mainScreen/unreadCounts';
import { useCallState } from '@/core/session/callState';
import { session } from '@/core/session/state';
import { getTheme, ww } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { namedWith } from '@/core/wording';
import { Glide } from '@/platform/glide';
import { lively } from '@/platform/glide/types';
import { isRightToLeft } from '@/platform/lang';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { TabIcon, tabName } from './TabIcon';

const HEIGHT = 50;
/**
 * Used both for the picture's width and for centring it in underButton, so the two can't drift
 * apart.
 */
const MARKER = 32;

/** One button for each of the member's tabs that has one. A button opens the tab of its own id. */
export function MainTabBar() {
  useUser();
  const tabs = UserTabs.getUserTabsIcons();
  const selected = useSelectedTab();
  const { forum, star, message, olliveStreamerFollowedCnt } = useUnreadCounts();
  // The message button answers for stars too: 2 messages and 3 stars make 5 there, and the star
  // button gets no dot.
  const unread: Partial<Record<TabId, number>> = { forum, message: message + star };
  // Followed streamers are spoken with the button's name but bring no dot, since TabIcon draws
  // their number itself.
  const waiting = { ...unread, ollive: olliveStreamerFollowedCnt };
  const [hasLooked, setHasLooked] = useState(false);
  const isSearching = useCallState() === session.CallState.Seeking;
  // The greeting pauses during a search and may return after it. A press on the message tab ends
  // it for as long as this bar is mounted, since hasLooked is never reset.
  const isInvited = Boolean(unread.message) && !hasLooked && !isSearching;

  const { bottom } = useSafeAreaInsets();
  // The theme's width serves until onLayout has measured the bar.
  const [width, setWidth] = useState(ww);
  // With 5 tabs on a width of 400, place 0 has its middle at 40 and place 2 at 200. A selected tab
  // without a button has place -1, hence -40, which puts the marker beyond the start edge.
  const middleOf = (place: number) => ((place + 0.5) * width) / tabs.length;

  function open(id: TabId) {
    if (id === 'message') setHasLooked(true);
    changeTab(id);
  }

  return (
    <View
      role="tablist"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.bar, { paddingBottom: bottom }]}
    >
      {tabs.map((id) => {
        const isSelected = id === selected;
        return (
          <Tappable
            key={id}
            role="tab"
            aria-label={namedWith(tabName(id), waiting[id])}
            aria-selected={isSelected}
            onPress={() => open(id)}
            style={styles.button}
          >
            <TabIcon
              id={id}
              selected={isSelected}
              count={olliveStreamerFollowedCnt}
              greets={isInvited && id === 'message'}
            />
            {Boolean(unread[id]) && <View style={styles.dot} />}
          </Tappable>
        );
      })}
      <Glide
        from={underButton(middleOf(0))}
        to={underButton(middleOf(tabs.indexOf(selected as TabId)))}
        ms={motion.calm}
        curve={lively}
        style={[styles.marker, { bottom }]}
      >
        <Image source={ImageAssets.img_tab_active} style={styles.markerPicture} />
      </Glide>
    </View>
  );
}

/**
 * translateX counts to the right in every language, while the marker's start edge is on the right
 * in right-to-left ones, so the sign turns. A middle of 40 gives 24, or -24 there.
 */
const underButton = (middle: number) => ({
  translateX: (isRightToLeft() ? -1 : 1) * (middle - MARKER / 2),
});

const { tabBar, surface, olRed, radius, motion } = getTheme();
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: surface.line,
    backgroundColor: tabBar.background.backgroundColor,
  },
  button: {
    flex: 1,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 4,
  },
  dot: {
    position: 'absolute',
    top: 1,
    start: '50%',
    marginStart: 6,
    width: 12,
    height: 12,
    borderWidth: 2,
    borderColor: surface.ground,
    borderRadius: radius.round,
    backgroundColor: olRed,
  },
  marker: { position: 'absolute', start: 0 },
  markerPicture: { width: MARKER, height: 3 },
});

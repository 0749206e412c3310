/*
 * Lays out the idle match tab from top to bottom: banners or a purchase offer, a row of extras,
 * the middle with the cat or its replacement, and the start area. It gathers tickets, the share
 * reward and the user's config from hooks and hands them to its parts. The heights of head and
 * foot are reported to the parent, which supplies the scene in which the cat is placed.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { getBannersAt } from '@/core/config/banners';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { isInTW } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { AppHint } from '@/ui/AppHint';
import { ActionBanner } from '@/ui/banners/ActionBanner';
import { startWithVoice, usualType } from '../state/start';
import type { useMatchTheme } from '../state/useMatchTheme';
import { useShareReward } from '../state/useShareReward';
import { useTickets } from '../state/useTickets';
import { CansQuotaBar } from './CansQuotaBar';
import { Cat } from './Cat';
import { MatchOffer } from './MatchOffer';
import { NoCatPanel } from './NoCatPanel';
import { Offers } from './Offers';
import { OnlineBar } from './OnlineBar';
import { SideList } from './SideList';
import { StartArea } from './StartArea';
import type { Scene } from './scene';
import { ThemeSwitch } from './ThemeSwitch';

interface MatchStageProps {
  navigator: Navigator;
  /** The place of the faces behind; missing without room for them. */
  scene?: Scene;
  /** The page is too low for extras. */
  isLow: boolean;
  /**
   * The caller owns the theme state, and this component reads it and calls its toggle.
   */
  theme: ReturnType<typeof useMatchTheme>;
  /** The match server is connected, and nothing forbids a search. */
  isReady: boolean;
  buttonClickEvent: (name: string) => void;
  bannerEvent: ScreenTracking['bannerEvent'];
  /**
   * Runs after each layout of the head, so a wrapped row or a new banner reports a new height.
   */
  onHeadHeight: (height: number) => void;
  onFootLayout: ViewProps['onLayout'];
}

/** The match tab without a search: the cat among the faces, and the start button. */
export function MatchStage({
  navigator,
  scene,
  isLow,
  theme,
  isReady,
  buttonClickEvent,
  bannerEvent,
  onHeadHeight,
  onFootLayout,
}: MatchStageProps) {
  // Read here and passed down to StartArea.
  const tickets = useTickets();
  const { pearls, hint, forget, share, show } = useShareReward(navigator);
  // Without a user both are undefined: the cat may show, and the online bar stays away.
  const { noCatConfig, onlineBar } = useUser() ?? {};
  const banners = getBannersAt('match');
  // True while a share reward is known, even one of 0, and its hint hasn't run out in this
  // session. Meanwhile Offers gives up its place in the row to the hint bubble; as it is
  // unmounted, it starts from its first offer when it returns.
  const isSharePraised = pearls !== undefined && !session.didShowShareLinkHint;
  // The cat comes first so that head and foot are painted over it where they overlap. Until
  // isReady it gets no press handler. With noCatConfig enabled, NoCatPanel takes the middle and no
  // cat is drawn, whatever the scene.
  return (
    <>
      {scene && !noCatConfig?.enabled && (
        <Cat
          {...scene}
          isGhostNight={theme.isGhost}
          onPress={isReady ? () => startWithVoice(navigator, usualType()) : undefined}
        />
      )}
      <View
        onLayout={({ nativeEvent }) => onHeadHeight(nativeEvent.layout.height)}
        style={styles.head}
      >
        {banners.length > 0 ? (
          <ActionBanner
            banners={banners}
            place="match"
            navigator={navigator}
            bannerEvent={bannerEvent}
            onFollowed={() =>
              show({ icon: 'icon_check', hintText: Strings.swiperBanner_followSuccess })
            }
          />
        ) : (
          <MatchOffer navigator={navigator} buttonClickEvent={buttonClickEvent} />
        )}
        <View style={styles.row}>
          {theme.maySwitch && <ThemeSwitch isOn={theme.isOn} onPress={theme.toggle} />}
          {!isSharePraised && <Offers navigator={navigator} buttonClickEvent={buttonClickEvent} />}
          <CansQuotaBar navigator={navigator} />
          {isInTW() && (
            <SideList
              navigator={navigator}
              share={share}
              pearls={isSharePraised ? pearls : undefined}
              forgetPearls={forget}
            />
          )}
        </View>
      </View>
      {noCatConfig?.enabled ? <NoCatPanel /> : <View style={styles.space} />}
      <View onLayout={onFootLayout}>
        <StartArea
          navigator={navigator}
          tickets={tickets}
          isReady={isReady}
          isPlain={theme.isGhost}
          hasHint={!isLow}
          buttonClickEvent={buttonClickEvent}
        />
        {onlineBar?.display && UserTabs.isStarTabExist() && <OnlineBar navigator={navigator} />}
      </View>
      {hint && <AppHint {...hint} />}
    </>
  );
}

const { space } = getTheme();
/**
 * The empty space and NoCatPanel both stretch with flex 1, which keeps the start area at the
 * bottom in either case. The space ignores touches, so that a press there can reach the cat
 * beneath.
 */
const styles = StyleSheet.create({
  // Keeps the faces off the last line.
  head: { gap: space.s, paddingBottom: space.s },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
  },
  space: { flex: 1, pointerEvents: 'none' },
});

/*
 * Reduces the search, the punishments, the opening time and the member's settings to one `body`,
 * and draws the panel that `bodies` holds for it. Heights flow the other way: the page, the foot
 * and the stage's head report theirs, and from these comes the `scene` in which people gather
 * behind the panel. The navbar, the gathering and the campaign bar have conditions of their own
 * around the body.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { session } from '@/core/session/state';
import { secondFormatter } from '@/core/time/clockTexts';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { UpgradeButton } from '@/purchase/UpgradeButton';
import { GiftExchangeIcon } from '@/ui/navbar/GiftExchangeIcon';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { StartButton } from '@/ui/StartButton';
import { BGWaitingPanel } from './components/BGWaitingPanel';
import { CampaignBar } from './components/CampaignBar';
import { FoundPanel } from './components/FoundPanel';
import { Gathering } from './components/Gathering';
import { GhostNight } from './components/GhostNight';
import { LockedPanel } from './components/LockedPanel';
import { MatchStage } from './components/MatchStage';
import { RecordButton } from './components/RecordButton';
import { RestPanel } from './components/RestPanel';
import { useScene } from './components/scene';
import { TimeLeft } from './components/TimeLeft';
import { TopicPill } from './components/TopicPill';
import { Waited } from './components/Waited';
import { WaitingView } from './components/WaitingView';
import { MatchManager } from './MatchManager';
import { hasPastime } from './pastime/Pastime';
import { type Body, bodyOf } from './state/bodyOf';
import { isSeeking } from './state/line';
import { CallType } from './state/MatchTabEnums';
import { loadOnlineMembers } from './state/onlineMembers';
import { startText, startWithVoice, usualType } from './state/start';
import { useAppReturn } from './state/useAppReturn';
import { useFound } from './state/useFound';
import { useMatchTheme } from './state/useMatchTheme';
import { useOpening } from './state/useOpening';
import { usePrompts } from './state/usePrompts';
import { usePunishment } from './state/usePunishment';
import { useSocketConnected } from './state/useSocketConnected';

/** The match tab: members online, and the search for one of them. */
export default function PartyView({ navigator }: { navigator: Navigator }) {
  const user = useUser();
  useScreenView('PartyView');
  const { buttonClickEvent, bannerEvent } = useScreenTracking('PartyView');
  usePrompts(navigator);
  const manager = MatchManager.shareInstance();
  const seeks = manager.usePart(isSeeking);
  const isGroup = manager.usePart((line) => line.isGroup);
  const isConnected = useSocketConnected();
  const theme = useMatchTheme(buttonClickEvent);
  const { until, isKnown, end } = usePunishment(navigator);
  const { opensAt, open } = useOpening();
  const { isLow, onLayout, onFootLayout, sceneBelow } = useScene();
  // Reported by the stage through `onHeadHeight`, which draws the page again with a scene that
  // fits below the head.
  const [headHeight, setHeadHeight] = useState(0);
  useAppReturn(() => {
    manager.reloadDailyLimit();
    loadCoin();
  }, navigator);
  // `void` drops the promise, since an effect may return nothing but a cleanup function.
  useEffect(() => void loadOnlineMembers(), []);

  // Several of these can be true at once; `bodyOf` picks the one body. `useFound` is a hook, so it
  // has to stay in this unconditional call. A missing end in `until` means no punishment of that
  // kind, and the lock needs a theme in the member's settings besides an opening that is not
  // "open".
  const body = bodyOf({
    isPunished: until.normal !== undefined,
    isSeeking: seeks,
    hasWaitingOverlay: Boolean(user?.backgroundWaitingConfig?.enabled),
    isFound: useFound(),
    isPunishedInGroups: until.group !== undefined,
    isLocked: opensAt !== 'open' && Boolean(user?.lockMatchConfig?.theme),
  });
  // The last head height stays in the state after the stage has gone, so other bodies count with 0
  // instead.
  const scene = sceneBelow(body === 'stage' ? headHeight : 0);
  // Counts down to the end of one kind of punishment and then reports it through `end`. The key is
  // the end time itself: when a punishment gets a new end, the countdown is mounted afresh instead
  // of going on with the old one.
  const waited = (type: CallType) => {
    const time = until[type] ?? 0;
    return (
      <Waited>
        <TimeLeft key={time} until={time} format={secondFormatter} onEnd={() => end(type)} />
      </Waited>
    );
  };

  // Functions rather than elements, so that only the chosen body is built. The `Record` type
  // demands an entry for each `Body`, so a new one does not compile until it is drawn here.
  const bodies: Record<Body, () => ReactNode> = {
    punished: () => (
      <RestPanel cat="img_match_cat_upset" text={Strings.partyView_match_punised}>
        {waited(CallType.Normal)}
      </RestPanel>
    ),
    background: () => <BGWaitingPanel />,
    waiting: () => <WaitingView navigator={navigator} onFootLayout={onFootLayout} />,
    found: () => <FoundPanel />,
    // Unlike the full punishment, this one leaves the start button and the topics in place. The
    // countdown for groups shows only to members who have group chat.
    punishedInGroups: () => (
      <RestPanel cat="img_match_cat_upset" text={Strings.partyView_match_punised}>
        <StartButton text={startText()} onPress={() => startWithVoice(navigator, usualType())} />
        <TopicPill navigator={navigator} start={(type) => startWithVoice(navigator, type)} />
        {user?.groupChatConfig?.enabled && waited(CallType.Group)}
      </RestPanel>
    ),
    locked: () => <LockedPanel opensAt={opensAt === 'open' ? undefined : opensAt} onOpen={open} />,
    // The stage counts as ready when the socket is connected and the punishments are known; one of
    // the two is not enough.
    stage: () => (
      <MatchStage
        navigator={navigator}
        scene={scene}
        isLow={isLow}
        theme={theme}
        isReady={isConnected && isKnown}
        buttonClickEvent={buttonClickEvent}
        bannerEvent={bannerEvent}
        onFootLayout={onFootLayout}
        onHeadHeight={setHeadHeight}
      />
    ),
  };

  // The navbar gives way to these two bodies. "background" is not among them, so a search that
  // waits there keeps the navbar, while the campaign bar goes by `seeks` and is hidden during any
  // search.
  const isSearch = body === 'waiting' || body === 'found';
  // People gather on the stage unless `noCatConfig` is enabled, around a found partner without
  // exception, and during the wait unless a pastime takes their place. A `scene` is needed in each
  // case.
  const hasPeople =
    (body === 'stage' && !user?.noCatConfig?.enabled) ||
    body === 'found' ||
    (body === 'waiting' && !hasPastime(isGroup));
  // Later siblings are drawn over earlier ones, so the night and the gathering come first and the
  // panel lies on top of them.
  return (
    <View onLayout={onLayout} style={styles.page}>
      {body === 'stage' && theme.isGhost && <GhostNight />}
      {scene && hasPeople && <Gathering {...scene} isSeeking={isSearch} />}
      {!isSearch && (
        <TabNavbar
          title={Strings.partyView_navTitle}
          start={
            <>
              <SettingsAvatarButton navigator={navigator} unmount={loadOnlineMembers} />
              <GiftExchangeIcon navigator={navigator} />
            </>
          }
          end={
            !user?.matchRestrictionConfig?.enabled && (
              <>
                <UpgradeButton navigator={navigator} />
                <RecordButton navigator={navigator} />
              </>
            )
          }
        />
      )}
      {bodies[body]()}
      {!seeks && <CampaignBar navigator={navigator} />}
    </View>
  );
}

/** Some matches cost cans, and the balance may have changed elsewhere. */
function loadCoin(): void {
  // Read from the session at the time of the call, as this runs outside of rendering. Either
  // setting is enough to load the balance; with both off no request is made.
  const { user } = session;
  if (!user?.enabledFilterLimit && !user?.backgroundWaitingConfig?.enabled) return;
  quietly(refreshUserCoin);
}

const styles = StyleSheet.create({ page: { flex: 1 } });

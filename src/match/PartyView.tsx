import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { navigatorSetting } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { UserTabs } from '@/core/UserTabs';
import { useUserChanged } from '@/core/useUserChanged';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { SocketManager } from '@/realtime/SocketManager';
import { Icon } from '@/ui/Icon';
import { Loading } from '@/ui/Loading';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { Tappable } from '@/ui/Tappable';
import { BGWaitingPanel } from './components/BGWaitingPanel';
import { Cat } from './components/Cat';
import { Countdown } from './components/Countdown';
import { Gathering } from './components/Gathering';
import { GhostNight } from './components/GhostNight';
import { Lamp } from './components/Lamp';
import { LockedPanel } from './components/LockedPanel';
import { MatchBar } from './components/MatchBar';
import { OnlineBar } from './components/OnlineBar';
import { RestPanel } from './components/RestPanel';
import { StartArea } from './components/StartArea';
import { useScene } from './components/scene';
import { ThemeSwitch } from './components/ThemeSwitch';
import { TopicPill } from './components/TopicPill';
import { Waited } from './components/Waited';
import { MatchManager } from './MatchManager';
import { CallType } from './MatchTabEnums';
import { useMatchSteps } from './matchSteps';
import { type Body, bodyOf } from './state/bodyOf';
import { isSeeking } from './state/line';
import { loadOnlineMembers } from './state/onlineMembers';
import { start, startText, startWithVoice, usualType } from './state/start';
import { useAppReturn } from './state/useAppReturn';
import { useMatchTheme } from './state/useMatchTheme';
import { useOpening } from './state/useOpening';
import { usePrompts } from './state/usePrompts';
import { usePunishment } from './state/usePunishment';
import { useTickets } from './state/useTickets';
import { WaitingView } from './WaitingView';

const socket = () => SocketManager.sharedInstance();

function useSocketConnected(): boolean {
  const [isConnected, setConnected] = useState(() => socket().isConnected());
  useMatchSteps({ onSocketConnected: setConnected });
  // It may have changed while another tab was open.
  useEffect(() => setConnected(socket().isConnected()), []);
  return isConnected;
}

/** The match tab: people who are there, and the way to one of them. */
export default function PartyView({ navigator }: { navigator: Navigator }) {
  useUserChanged();
  useScreenView('PartyView');
  const { buttonClickEvent } = useScreenTracking('PartyView');
  usePrompts(navigator);
  const manager = MatchManager.shareInstance();
  const seeks = isSeeking(manager.use());
  const isConnected = useSocketConnected();
  const tickets = useTickets();
  const theme = useMatchTheme(buttonClickEvent);
  const { until, isKnown, end } = usePunishment();
  const { opensAt, open } = useOpening();
  const { onLayout, sceneAbove } = useScene();
  const [footHeight, setFootHeight] = useState(0);
  useAppReturn(() => {
    manager.reloadDailyLimit();
    loadCoin();
  });
  useEffect(() => void loadOnlineMembers(), []);

  const { user } = session;
  const body = bodyOf({
    isPunished: until.normal !== undefined,
    isSeeking: seeks,
    hasWaitingOverlay: Boolean(user?.backgroundWaitingConfig?.enabled),
    isPunishedInGroups: until.group !== undefined,
    isLocked: opensAt !== 'open',
  });
  const scene = sceneAbove(body === 'stage' ? footHeight : 0);
  const waited = (type: CallType) => {
    const time = until[type] ?? 0;
    return (
      <Waited>
        <Countdown key={time} until={time} format={secondFormatter} onEnd={() => end(type)} />
      </Waited>
    );
  };

  const bodies: Record<Body, () => ReactNode> = {
    punished: () => (
      <RestPanel cat="img_match_cat_upset" text={Strings.partyView_match_punised}>
        {waited(CallType.Normal)}
      </RestPanel>
    ),
    background: () => <BGWaitingPanel />,
    waiting: () => <WaitingView navigator={navigator} />,
    punishedInGroups: () => (
      <RestPanel cat="img_match_cat_upset" text={Strings.partyView_match_punised}>
        <Lamp text={startText()} onPress={() => start(navigator, usualType())} />
        <TopicPill navigator={navigator} start={(type) => start(navigator, type)} />
        {user?.groupChatConfig?.enabled && waited(CallType.Group)}
      </RestPanel>
    ),
    locked: () => <LockedPanel opensAt={opensAt === 'open' ? undefined : opensAt} onOpen={open} />,
    stage: () => (
      <>
        {scene && !user?.noCatConfig?.enabled && (
          <Cat
            {...scene}
            isGhostNight={theme.isGhost}
            onPress={() => startWithVoice(navigator, usualType())}
          />
        )}
        {theme.maySwitch && <ThemeSwitch isOn={theme.isOn} onPress={theme.toggle} />}
        <View style={styles.space} />
        <View onLayout={({ nativeEvent }) => setFootHeight(nativeEvent.layout.height)}>
          {isConnected && isKnown ? (
            <StartArea
              navigator={navigator}
              tickets={tickets}
              isPlain={theme.isGhost}
              buttonClickEvent={buttonClickEvent}
            />
          ) : (
            <Loading />
          )}
          {user?.onlineBar?.display && UserTabs.isStarTabExist() && (
            <OnlineBar navigator={navigator} />
          )}
        </View>
      </>
    ),
  };

  return (
    <View onLayout={onLayout} style={styles.page}>
      {body === 'stage' && theme.isGhost && <GhostNight />}
      {scene && (body === 'stage' || body === 'waiting') && (
        <Gathering {...scene} isSeeking={seeks} />
      )}
      {body !== 'waiting' && (
        <MatchBar
          title={Strings.partyView_navTitle}
          start={
            <SettingsAvatarButton
              navigator={navigator}
              userInfo={user}
              unmount={loadOnlineMembers}
            />
          }
          end={!user?.matchRestrictionConfig?.enabled && <RecordButton navigator={navigator} />}
        />
      )}
      {bodies[body]()}
    </View>
  );
}

/** Some matches cost cans, and the balance may have changed elsewhere. */
function loadCoin(): void {
  const { user } = session;
  if (!user?.enabledFilterLimit && !user?.backgroundWaitingConfig?.enabled) return;
  quietly(async () => {
    user.coin = (await ApiClient.sharedInstance().fetchUserCoin()).coin;
  });
}

function RecordButton({ navigator }: { navigator: Navigator }) {
  const title = Strings.matchHistoryView_title;
  const open = () => navigator.push(navigatorSetting({ screen: 'views.MatchHistoryView', title }));
  return (
    <Tappable aria-label={title} onPress={open} style={styles.button}>
      <Icon name="icon_record" />
    </Tappable>
  );
}

const { touch } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1 },
  space: { flex: 1, pointerEvents: 'none' },
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
});

/*
 * Lays out the search while it runs: a bar with the ways out, an optional pastime, and the
 * controls at the foot. The state of the search comes from MatchManager and the connection from
 * its own hook. Whether hide is passed decides how the view behaves: with it, the view can be
 * minimized, offers background waiting and asks before leaving; without it, leaving is immediate.
 * The foot's measured height goes to the parent.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { InterstitialAds } from '@/core/ads/InterstitialAds';
import { getTheme } from '@/core/Theme';
import { MatchBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { StatusText } from '@/platform/spoken';
import { Button } from '@/ui/Button';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Icon } from '@/ui/Icon';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { Tappable } from '@/ui/Tappable';
import { centred, textStyles } from '@/ui/textStyles';
import { MatchManager } from '../MatchManager';
import { hasPastime, Pastime } from '../pastime/Pastime';
import { minimize } from '../state/backgroundWaiting';
import { useSocketConnected } from '../state/useSocketConnected';
import { titleOf } from '../state/waitingTexts';
import { BackgroundWaitingRow } from './BackgroundWaitingRow';
import { FastPass } from './FastPass';
import { WaitingHints } from './WaitingHints';

interface WaitingViewProps {
  navigator: Navigator;
  /** Hides the view over the other tabs while the search goes on. Missing in the match tab itself. */
  hide?: () => void;
  /** Receives the height of the controls below the faces. */
  onFootLayout: ViewProps['onLayout'];
}

/** The member's place in the line, in front of the faces. */
export function WaitingView({ navigator, hide, onFootLayout }: WaitingViewProps) {
  const { buttonClickEvent } = useScreenTracking('WaitingView');
  const manager = MatchManager.shareInstance();
  const { hint, isGroup, phase } = manager.use();
  // A gender of 0 and a missing user both give false.
  const isMan = Boolean(useUser()?.gender);
  const isConnected = useSocketConnected();

  // In the match tab the search stops at once, then the click is reported and an ad is shown. Over
  // other tabs a dialog asks first, and the search goes on unless the member confirms.
  async function leave() {
    if (!hide) {
      manager.stop();
      // isGroup was read at render, so stopping first doesn't change which of the two events is
      // sent.
      buttonClickEvent(isGroup ? MatchBtn.LeaveGroupMatch : MatchBtn.Leave);
      InterstitialAds.sharedInstance().show('WaitingEnd');
      return;
    }
    // The dialog receives stop detached from manager, so stop has to work without its receiver.
    const actions = [{ text: Strings.cancel }, { text: Strings.ok, onPress: manager.stop }];
    (await catalog()).alert(Strings.waitingView_leaveLine, undefined, actions, navigator);
  }

  // Minimizing and background waiting are offered only with hide, and are off in phases other than
  // 'waiting'. minimize receives hide as an argument; the button doesn't call it itself. Without a
  // connection the title gives way to the connecting text, since the place in the line may be out
  // of date.
  return (
    <View style={styles.page}>
      <TabNavbar
        title={Strings.matching}
        start={
          hide && (
            <Button
              tone="quiet"
              icon="icon_down"
              text={Strings.waitingView_navbarMinimize}
              disabled={phase !== 'waiting'}
              onPress={() => minimize(navigator, hide)}
              style={styles.small}
              textStyle={textStyles.small}
            />
          )
        }
        end={
          <Button
            tone="quiet"
            text={Strings.leaveMatchLine}
            onPress={leave}
            style={styles.small}
            textStyle={textStyles.small}
          />
        }
      />
      {hasPastime(isGroup) && <Pastime navigator={navigator} buttonClickEvent={buttonClickEvent} />}
      <View onLayout={onFootLayout} style={styles.place}>
        <WaitingHints />
        <Tappable
          onPress={async () => (await catalog()).showMatchHint(navigator)}
          style={styles.title}
        >
          <StatusText style={[textStyles.strong, styles.text]}>
            {isConnected ? titleOf({ hint, isGroup, isMan }) : Strings.connecting}
          </StatusText>
          <Icon name="icon_faq" size={18} color={getTheme().text.quiet} />
        </Tappable>
        <FastPass navigator={navigator} />
        {hide && <BackgroundWaitingRow navigator={navigator} isOff={phase !== 'waiting'} />}
      </View>
    </View>
  );
}

const { space, touch } = getTheme();
/**
 * The page spreads its children, so the bar stays at the top and the controls at the bottom, with
 * the space between them left for the faces.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between' },
  small: { minHeight: touch, paddingVertical: 0 },
  place: {
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingBottom: space.xl,
  },
  title: {
    // Two lines high from the start, so that nothing moves later.
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  // Keeps the question mark beside the words.
  text: { flexShrink: 1, maxWidth: 240, ...centred },
});

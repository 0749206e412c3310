import { ApiClient } from '@/api/ApiClient';
import { NativeBridge } from '@/core/NativeBridge';
import { dismissModalDetect } from '@/core/navigation';
import { sameId } from '@/core/sameId';
import { afterLiveRoom, isInLiveRoom } from '@/core/session/liveRoom';
import { type Id, session } from '@/core/session/state';
import { MatchBtn } from '@/core/tracking/ButtonNames';
import { EventTracker } from '@/core/tracking/EventTracker';
import { MatchDialog, MatchDialogV2 } from '@/core/tracking/TrackingEvents';
import { Strings } from '@/i18n/Strings';
import { KivoLiveManager } from '@/lobby/KivoLiveManager';
import type { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { SnackBarBuilder } from '@/ui/dialogs/SnackBarBuilder';
import { openMatchCall } from '../call/openMatchCall';
import type { PlaceInLine } from './createLine';

const { Scenario } = MatchDialog;
type Scenario = (typeof Scenario)[keyof typeof Scenario];

const LEFT_SECONDS = 10;
const REMATCH_SECONDS = 5;
const green = { backgroundColor: 'rgb(58, 210, 85)', color: '#0E1F12' } as const;

const isWatchingPartnerLive = () => KivoLiveManager.shareInstance().isWatchingLive();

/** Opens the call with a found partner, at once or after a question. */
export function createPresenter({ happen, skip, retry, isMateExist }: PlaceInLine) {
  let isWatchingGallery = false;

  function openMatch(mate: Mate, navigator: Navigator) {
    if (isWatchingGallery) dismissModalDetect(navigator);
    afterLiveRoom(() => openMatchCall(mate, navigator, () => happen('over')));
  }

  const say = (navigator: Navigator, message: string, seconds: number) =>
    new SnackBarBuilder(navigator)
      .setMessage(message)
      .setDuration(seconds)
      .setAction({ text: Strings.confirm, onPress: retry })
      .show();
  const offerRematch = (navigator: Navigator) =>
    say(navigator, Strings.leaveMatchHint, LEFT_SECONDS);

  /** The partner may have left meanwhile. */
  function enter(mate: Mate, navigator: Navigator) {
    if (isMateExist(mate)) return openMatch(mate, navigator);
    NativeBridge.hangupCallKit(mate.id);
    happen('over');
    offerRematch(navigator);
  }

  async function ask(mate: Mate, navigator: Navigator, scenario: Scenario) {
    NativeBridge.dismissSafari();
    const isV2 = session.user?.matchDialogStyle === 'v2';
    const events = isV2 ? MatchDialogV2 : MatchDialog;
    const report = (event: string, more = '') =>
      EventTracker.trackEvent(`${event}${scenario}${more}`);

    function refuse() {
      report(events.Skip);
      skip(mate);
      if (isV2 && session.user?.backgroundWaitingConfig?.enabled) return offerRematch(navigator);
      retry();
      say(navigator, Strings.reMatchHint, REMATCH_SECONDS);
    }
    function accept() {
      report(events.Accept, isV2 ? '_single_button' : '');
      if (isMateExist(mate)) report(events.WillEnterRoom);
      enter(mate, navigator);
    }

    const start = {
      text: Strings.matchDialogStart,
      buttonName: MatchBtn.Accept,
      onPress: () => void accept(),
    };
    const { match, matchV2 } = await catalog();
    report(events.Show);
    if (isV2) matchV2(mate, { ...start, style: green }, navigator, () => refuse());
    else
      match(
        mate,
        [{ text: Strings.skip, buttonName: MatchBtn.Skip, onPress: () => void refuse() }, start],
        navigator,
      );
  }

  return {
    /** `isBusy` means that the member is elsewhere in the app, and is asked first. */
    async enterMatch(mate: Mate, isBusy: boolean, navigator: Navigator): Promise<void> {
      // No second question after answering on the phone's own screen.
      const answered = await NativeBridge.getInitialVOIPNotification();
      if (sameId(answered?.mate?.id, mate.id)) return enter(mate, navigator);
      const scenario =
        (isBusy && (isInLiveRoom() ? Scenario.WatchingLive : Scenario.OtherTabs)) ||
        (isWatchingGallery && Scenario.WatchingGallery) ||
        (session.user?.enableMatchConfirmPrompt && Scenario.PartyView) ||
        ((await isWatchingPartnerLive()) && Scenario.WatchingLive);
      if (scenario) await ask(mate, navigator, scenario);
      else enter(mate, navigator);
    },

    async enterGroupMatch(mate: Mate, isBusy: boolean, navigator: Navigator): Promise<void> {
      const isAsked =
        isBusy || session.user?.enableMatchConfirmPrompt || (await isWatchingPartnerLive());
      if (!isAsked) return openMatch(mate, navigator);
      const start = {
        text: Strings.matchDialogStart,
        buttonName: MatchBtn.AcceptGroup,
        onPress: () => openMatch(mate, navigator),
      };
      (await catalog()).groupMatch(mate, start, navigator);
    },

    hangupGroupChat: (id: Id) =>
      void ApiClient.sharedInstance()
        .hangupGroupMatch(id)
        .catch(() => {}),

    /** While a gallery page is open, the member is asked before a match opens. */
    setWatchingGallery(isWatching: boolean) {
      isWatchingGallery = isWatching;
    },
    isWatchGallery: () => isWatchingGallery,
  };
}

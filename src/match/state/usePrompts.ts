/*
 * Reacts to the steps of a search with dialogs and notices. Joining may start a timer that later
 * offers a boost, while the server's radar step asks its question directly. Both share a flag for
 * an open question and a handle to dismiss it. When the search ends or a partner is found, the
 * timer is cleared and an open question is taken back.
 */
import { useEffect, useRef } from 'react';
import { Vibration } from 'react-native';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { KivoLiveManager } from '@/lobby/KivoLiveManager';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { InAppNotice } from '@/ui/dialogs/InAppNotice';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { ImageAssets } from '@/ui/images';
import { MatchManager } from '../MatchManager';
import { isBoostOfUse } from './line';
import { type MatchSteps, useMatchSteps } from './matchSteps';

const PATIENCE_MS = 90_000;
const BUZZ_MS = 1_000;
const NOTICE_SECONDS = 10;

/** The questions and notices during a search; one question at a time. */
export function usePrompts(navigator: Navigator): void {
  // Refs rather than state, because late callbacks must read the current value and a change needs
  // no new render.
  const isAsking = useRef(false);
  const question = useRef<{ dismiss: () => void }>(undefined);
  const longWait = useRef<ReturnType<typeof setTimeout>>(undefined);
  const calmDown = () => clearTimeout(longWait.current);
  // Without this the timer could still offer a boost through the navigator of an unmounted screen.
  useEffect(() => () => clearTimeout(longWait.current), []);

  const answered = () => {
    isAsking.current = false;
  };
  /** Nobody is asked about a search that is over, least of all above a partner. */
  const stopAsking = () => {
    calmDown();
    // The handle remains after an answer, so the flag prevents dismissing a dialog that has
    // already been answered.
    if (isAsking.current) question.current?.dismiss();
    answered();
  };

  // Runs when the long wait is over. The member may be watching a live or waiting in the
  // background by then, so the conditions are tested here and not when the timer is set.
  async function offerBoost() {
    const { user, callState, CallState } = session;
    const isElsewhere =
      (await KivoLiveManager.shareInstance().isWatchingLive()) ||
      MatchManager.shareInstance().isBGWaiting();
    if (
      isElsewhere ||
      !isBoostOfUse(MatchManager.shareInstance().get()) ||
      callState !== CallState.Seeking
    )
      return;
    Vibration.vibrate(BUZZ_MS);
    isAsking.current = true;
    // Frees the slot before the purchase intro opens, as accepting the boost also answers the
    // question.
    const speedUp = () => {
      answered();
      void new PurchaseController(navigator).showIntro();
    };
    question.current = PresetDialogs.fastMatchDialog(navigator, undefined, speedUp, answered);
    user?.setFastMatchHintFlag();
  }

  async function showRadar(prompt: MatchSteps['onShowRadarDialog']) {
    const isSad = prompt.image_type === 'sad_face';
    if (isAsking.current || !(isSad || prompt.image_type === 'radar')) return;
    // Set before the catalog is awaited, so that a second prompt arriving meanwhile is turned
    // away.
    isAsking.current = true;
    const { radarDialog, radarSadFaceDialog } = await catalog();
    // stopAsking may have reset the flag while the catalog was loading; the search is then over
    // and nothing may open.
    if (!isAsking.current) return;
    const image = isSad
      ? ImageAssets.img_dialog_wait_too_long_sad
      : ImageAssets.img_dialog_wait_too_long;
    const open = isSad ? radarSadFaceDialog : radarDialog;
    question.current = open(answered, { value: { ...prompt, image } }, navigator);
  }

  useMatchSteps({
    onMatchJoinSuccess() {
      const { user } = session;
      const isDue = user?.shouldShowFastMatchHint() && !user.waitingGallery?.enable;
      if (!isDue || MatchManager.shareInstance().isGroupMatch()) return;
      // A repeated join starts the wait anew instead of adding a second timer: joins at 0 and 30
      // seconds lead to one offer at 120 seconds.
      calmDown();
      longWait.current = setTimeout(offerBoost, PATIENCE_MS);
    },
    onMatchFastLineupSuccess: calmDown,
    onMatchSuccess: stopAsking,
    onMatchSuccessRestore: stopAsking,
    onGroupMatchSuccess: stopAsking,
    onFakeMatchSuccess: calmDown,
    onMatchStopped: stopAsking,
    onShowRadarDialog: showRadar,
    onSchoolMatchNotAvailable: async () => (await catalog()).schoolMatchNotAvailable(navigator),
    onCoinLoadedSuccess: () =>
      new InAppNotice(navigator).setDuration(NOTICE_SECONDS).show({
        screen: 'views.NotificationPanel',
        payload: { message: Strings.showCoinReloadNotifiaction },
      }),
  });
}

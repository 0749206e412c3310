import { useEffect, useRef, useState } from 'react';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useOneAtATime } from '@/core/useOneAtATime';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { isPurchaseReady, loadProducts } from '@/purchase/products';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { AuthHelper } from '../../AuthHelper';
import {
  askLocation,
  askMicrophone,
  askNotifications,
  openPlacePicker,
  type PermissionStatus,
} from './askPermission';

export const pages = ['mic', 'notification', 'location', 'done'] as const;
export type PageId = (typeof pages)[number];

const unasked: Readonly<Record<PageId, PermissionStatus>> = {
  mic: 0,
  notification: 0,
  location: 0,
  done: 0,
};

const isOfferDue = () => Boolean(session.user?.shouldShowPurchaseAtOnBoarding());

/**
 * Some new members are offered free days on their way in. That offer leads on by itself, and nobody waits for a store
 * that does not answer. Answers whether it has opened.
 */
const offerTrial = async (navigator: Navigator): Promise<boolean> =>
  isOfferDue() &&
  (await isPurchaseReady()) &&
  new PurchaseController(navigator).showIntroByScenario('plus_premium', 'on_boarding');

/** Which page is in view, what was answered on each, and the question of the current one. */
export function usePager(navigator: Navigator) {
  const [tracker] = useState(() => new ScreenTracker('PermissionView'));
  const [page, setPage] = useState(0);
  const [status, setStatus] = useState(unasked);
  const { isBusy: isAsking, once } = useOneAtATime();
  const asker = { navigator, tracker };
  const id = pages[page] ?? 'done';
  const wasOffered = useRef(false);
  useEffect(() => {
    if (isOfferDue()) quietly(loadProducts);
  }, []);

  const answered = (answer: PermissionStatus) =>
    setStatus((before) => ({ ...before, [id]: answer }));
  const goOn = () => setPage(page + 1);

  const ask: Record<PageId, () => Promise<unknown>> = {
    async mic() {
      answered(await askMicrophone(asker));
      goOn();
    },
    async notification() {
      tracker.trackAction('NotificationPermission');
      answered(await askNotifications(asker));
      goOn();
    },
    async location() {
      tracker.trackAction('LocationPermission');
      const choosePlace = () => {
        // The last page is opened under the map already, and shows when a place is chosen.
        goOn();
        openPlacePicker(navigator, () => answered(1));
      };
      const mode = await askLocation(asker);
      if (mode !== undefined)
        return PresetDialogs.locationDialog(navigator, tracker, mode, choosePlace);
      answered(1);
      goOn();
    },
    async done() {
      tracker.trackAction('StartChat');
      if (!wasOffered.current) {
        wasOffered.current = await offerTrial(navigator).catch(() => false);
        if (wasOffered.current) return;
      }
      await new AuthHelper(navigator).determineAuthorized();
    },
  };

  // A question that fails leaves the page as it is, for another try.
  const press = () => once(() => ask[id]()).catch(() => {});

  return { page, status, isAsking, press };
}

import { useState } from 'react';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useOneAtATime } from '@/core/useOneAtATime';
import type { Navigator } from '@/platform/navigator/types';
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

/** Which page is in view, what was answered on each, and the question of the current one. */
export function usePager(navigator: Navigator) {
  const [tracker] = useState(() => new ScreenTracker('PermissionView'));
  const [page, setPage] = useState(0);
  const [status, setStatus] = useState(unasked);
  const { isBusy: isAsking, once } = useOneAtATime();
  const asker = { navigator, tracker };
  const id = pages[page] ?? 'done';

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
        // The last page lies under the map already, and comes to light with the place.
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
      await new AuthHelper(navigator).determineAuthorized();
    },
  };

  // A question that fails leaves the page as it is, for another try.
  const press = () => once(() => ask[id]()).catch(() => {});

  return { page, status, isAsking, press };
}

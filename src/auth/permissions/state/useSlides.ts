import { useLayoutEffect, useRef, useState } from 'react';
import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import { NativeBridge } from '@/core/NativeBridge';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useOneAtATime } from '@/core/useOneAtATime';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { AuthHelper } from '../../AuthHelper';
import {
  askLocation,
  askMicrophone,
  askNotifications,
  openPlacePicker,
  type PermissionStatus,
} from './askPermission';

const order = [
  'permission_notification',
  'permission_microphone',
  'permission_location',
  'permission_att',
] as const;

export type SlideId = (typeof order)[number];

export interface SlidesProps {
  /** The screen stands alone: it goes through the slides by itself, and on to the main screen. */
  isFromLogin?: boolean;
  permissionStep?: SlideId;
  /** Otherwise runs after each answered slide, and the host shows the next. */
  onClickNext?: () => void;
}

/** Which permission is asked for, and the question itself. */
export function useSlides({
  navigator,
  isFromLogin = false,
  permissionStep = order[0],
  onClickNext,
}: SlidesProps & { navigator: Navigator }) {
  const [tracker] = useState(() => new ScreenTracker('PermissionView'));
  const [own, show] = useState(permissionStep);
  const slide = isFromLogin ? own : permissionStep;
  const shown = useRef(slide);
  useLayoutEffect(() => {
    shown.current = slide;
  }, [slide]);
  /** The last answer, whichever slide it was given on. */
  const status = useRef<PermissionStatus>(0);
  const { isBusy: isAsking, once } = useOneAtATime();

  /** Two answers may come from one slide, the phone's place and the one chosen on the map: only the first counts. */
  function goOn(from: SlideId) {
    if (shown.current !== from) return;
    if (!isFromLogin) return onClickNext?.();
    const next = order[order.indexOf(from) + 1];
    if (next) return show(next);
    tracker.trackAction('StartChat');
    void new AuthHelper(navigator).determineAuthorized();
  }

  function answered(answer: PermissionStatus, from: SlideId) {
    status.current = answer;
    goOn(from);
  }

  const asker = { navigator, tracker };
  const ask: Record<SlideId, (from: SlideId) => Promise<unknown>> = {
    async permission_notification(from) {
      tracker.trackAction('NotificationPermission');
      if (status.current !== -1) return answered(await askNotifications(asker), from);
      // The system asks only once. After that the settings decide, now or later.
      PresetDialogs.notificationDialog(navigator, tracker).setDismissCallback(() => goOn(from));
    },

    permission_microphone: async (from) => answered(await askMicrophone(asker), from),

    async permission_location(from) {
      tracker.trackAction('LocationPermission');
      const choosePlace = () => openPlacePicker(navigator, () => answered(1, from));
      const offer = (mode = '') =>
        PresetDialogs.locationDialog(navigator, tracker, mode, choosePlace);
      // After a refusal on an iPhone another is likely, so the choice is offered without waiting for the search.
      const early = isIOS && status.current === -1 ? offer() : undefined;
      const mode = await askLocation(asker);
      if (mode === undefined) {
        early?.dismiss();
        answered(1, from);
      } else if (!early) {
        offer(mode);
      }
    },

    async permission_att(from) {
      await NativeBridge.requestTrackingPermission();
      await setAsyncStorageItem(Constants.ATT_KEY, 'true');
      goOn(from);
    },
  };

  // A question that fails leaves the slide as it is, for another try.
  const press = () => once(() => ask[slide](slide)).catch(() => {});

  return { slide, isAsking, press };
}

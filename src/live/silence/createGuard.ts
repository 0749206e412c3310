/*
 * Checks every second, while the host's room is open, whether there is a cause to end the stream.
 * `watch` turns the causes into deadlines, warns of the earliest in a dialog and ends the stream
 * when it is reached. Answering the dialog doesn't move a deadline: it acts on the cause, and a
 * later check drops the deadline once the cause is gone. For other members and exempt hosts no
 * watch runs, but `isSilent` can still be asked.
 */
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import { onAppReturn } from '@/platform/appState';
import { requestPermission } from '@/platform/permissions';
import type { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { openPermissionPage } from '@/ui/dialogs/openPermissionPage';
import { RadioManager } from '../room/RadioManager';
import type { LiveRoom } from '../room/Room';
import { StreamCountdownDialog } from './components/StreamCountdownDialog';
import {
  type Cause,
  CountdownType,
  type Deadlines,
  isAsleep,
  isRoomSilent,
  nextEnd,
  renewed,
} from './state/watch';

declare module '../room/Room' {
  interface RoomParts {
    guard: ReturnType<typeof createGuard>;
  }
}

const isExempt = () =>
  settings.STREAM_TIMEOUT_WHITE_LIST.split(' ').includes(String(session.user?.id));

/** Ends the host's stream after long silence, or when the host doesn't react any more. Warns them before. */
export function createGuard(room: LiveRoom) {
  const { seats, about, isHost } = room;
  let isPermissionOff = false;
  // The room clock's second of the last answer. 0 stands for no answer yet, for which `isAsleep`
  // allows four hours instead of one.
  let extendedAt = 0;
  let deadlines: Deadlines = {};
  let open: { cause: Cause; dialog: DialogBuilder } | undefined;

  const isSilent = () => {
    const { onAir, onAirFeature } = seats.get();
    return isPermissionOff || isRoomSilent(onAirFeature, onAir, about.get().isStreamerMute);
  };

  const undo: Record<Cause, () => void> = {
    MicPermissionTurnOff: () => openPermissionPage('app-settings:'),
    MicTurnOff() {
      seats.setMute(false);
      room.handleShowAppHint({
        icon: 'icon_mic',
        text: Strings.live_countdown_dialog_micMute_hint,
      });
    },
    Asleep() {
      extendedAt = room.clock.get().seconds;
    },
  };

  function close() {
    open?.dialog.dismiss();
    open = undefined;
  }
  function warn(cause: Cause, endsAt: number) {
    // `watch` comes here every second, so a warning that is already open must stay. A different
    // cause replaces it.
    if (open?.cause === cause) return;
    close();
    const forget = () => {
      open = undefined;
    };
    const dialog = StreamCountdownDialog.show(room.navigator, {
      cause,
      endsAt,
      extendAction() {
        // If the cause still holds at the next check, the warning opens again with the same
        // deadline.
        forget();
        undo[cause]();
      },
      // The warning comes again.
      onReplaced: forget,
    });
    open = { cause, dialog };
  }

  function watch(seconds: number) {
    const now = serviceNow();
    const holds = {
      MicPermissionTurnOff: isPermissionOff,
      MicTurnOff: !isPermissionOff && isSilent(),
      Asleep: isAsleep(seconds, extendedAt),
    };
    deadlines = renewed(deadlines, holds, now);
    const cause = nextEnd(deadlines);
    const endsAt = cause && deadlines[cause];
    if (!endsAt) return close();
    // The warning opens as soon as a cause holds: ten minutes ahead for the microphone, five for
    // `Asleep`.
    if (endsAt > now) return warn(cause, endsAt);
    close();
    RadioManager.end(CountdownType[cause].type);
  }

  if (isHost && !isExempt()) {
    room.whenOpen(() => room.everySecond(watch));
    room.keep({ remove: close });
    room.keep(
      onAppReturn(() =>
        quietly(async () => {
          isPermissionOff = (await requestPermission('microphone')) !== 'granted';
        }),
      ),
    );
  }
  return { isSilent };
}

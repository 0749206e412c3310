/*
 * Creates the running call, opens it on mount and passes its current state to the display. Presses
 * travel the other way, as named events through `happen`, and the new state comes back through the
 * hooks of `running`. The component itself adds only the cameras, the LINE invitation and the
 * pause for joy.
 */
import { useEffect, useState } from 'react';
import { getLineVipURL } from '@/core/config/offers';
import { shouldShowCallingBanner } from '@/core/config/paidChat';
import { quietly } from '@/core/quietly';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { openUrl } from '@/platform/links';
import type { ScreenProps } from '@/platform/navigator/types';
import { CallingViewDisplay } from '../components/CallingViewDisplay';
import { hasHost } from '../state/call';
import { createCall } from '../state/createCall';
import { useCameras } from '../state/useCameras';

const JOY_MS = 3_000;

/** One call with another member, from the first ring to the end. */
export default function CallingView(props: ScreenProps<'views.CallingView'>) {
  const { buttonClickEvent } = useScreenTracking('CallingView');
  // The initialiser runs only for the first render, so one call lasts as long as the screen, and
  // later props don't reach it.
  const [running] = useState(() => createCall({ ...props, buttonClickEvent }));
  useEffect(() => running.open(), [running]);
  // Called for voice calls too, because hooks can't be conditional; the result is passed on only
  // for a video call.
  const cameras = useCameras();
  const { happen } = running;
  const call = running.useStill();
  const isInvited = running.usePart(
    (now) => hasHost(now) && shouldShowCallingBanner(now.talkSeconds),
  );
  const areFriends = call.outcome === 'friends';
  // Gives new friends three seconds to enjoy the scene before the call hears `joySeen`. Leaving
  // the screen earlier clears the timer, so the event can't arrive afterwards.
  useEffect(() => {
    if (!areFriends) return;
    const timer = setTimeout(() => happen('joySeen'), JOY_MS);
    return () => clearTimeout(timer);
  }, [areFriends, happen]);

  // The member from the room call comes first. Until it is there, an outgoing call shows the one
  // from the room it was started in, while an incoming call has nobody to show.
  return (
    <CallingViewDisplay
      call={call}
      timed={running.timed}
      other={call.roomCall?.other ?? (props.type === 'callOut' ? props.room.other : undefined)}
      cameras={props.isVideoCall ? cameras : undefined}
      navigator={props.navigator}
      accept={() => happen('accept')}
      decline={() => happen('decline')}
      hangup={() => happen('hangup')}
      leave={() => happen('leave')}
      decide={(isYes) => happen('decide', isYes)}
      report={running.report}
      openLineVIP={isInvited ? () => quietly(() => openUrl(getLineVipURL() ?? '')) : undefined}
      buttonClickEvent={buttonClickEvent}
    />
  );
}

/*
 * Ties one call to the life of its screen. `createMatchCall` holds the state and the reactions,
 * `MatchViewDisplay` draws them, and the buttons come back as events through `happen`.
 */
import { useEffect, useState } from 'react';
import { MatchBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { User } from '@/models/User';
import type { ScreenProps } from '@/platform/navigator/types';
import { MatchViewDisplay } from '../components/MatchViewDisplay';
import { createMatchCall } from '../state/createMatchCall';

/** One match call, from the found partner to the return to the match tab. */
export default function MatchView({ mate, navigator }: ScreenProps<'views.MatchView'>) {
  const { buttonClickEvent, groupMatchEvent } = useScreenTracking('MatchView', { mate });
  // Created in the initial state, because a second machine after a rerender would start the call
  // anew.
  const [running] = useState(() => createMatchCall(mate, navigator, groupMatchEvent));
  // `open` returns its own clean-up, which React runs when the screen goes away.
  useEffect(() => running.open(), [running]);
  const { happen } = running;
  return (
    <MatchViewDisplay
      navigator={navigator}
      call={running.useStill()}
      timed={running.timed}
      mate={mate}
      partner={mate.user ?? new User()}
      hangup={() => happen('hangup')}
      leave={() => happen('leave')}
      yes={() => happen('yes')}
      no={() => happen('no')}
      complain={() => {
        buttonClickEvent(MatchBtn.Report);
        running.complain();
      }}
      buttonClickEvent={buttonClickEvent}
    />
  );
}

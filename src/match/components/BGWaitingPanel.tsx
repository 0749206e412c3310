import { useState } from 'react';
import { SECOND } from '@/core/time/units';
import { useInterval } from '@/core/useInterval';
import { Strings } from '@/i18n/Strings';
import { StartButton } from '@/ui/StartButton';
import { showWaitingView } from '../state/waitingView';
import { RestPanel } from './RestPanel';

const DOTS = ['...', '..', '.'] as const;

/** The search runs in the background; the button opens its view. */
export function BGWaitingPanel() {
  const [seconds, setSeconds] = useState(0);
  useInterval(setSeconds, SECOND);
  return (
    <RestPanel cat="img_match_cat" text={Strings.partyView_bgWaitingBubble}>
      <StartButton
        text={`${Strings.matching}${DOTS[seconds % DOTS.length]}`}
        onPress={showWaitingView}
      />
    </RestPanel>
  );
}

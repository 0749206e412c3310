import { useState } from 'react';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import { Entering, late } from '@/ui/dialogs/Entrance';
import { Notice } from './Notice';

/** Whether the other one is missing in the channel. It has to be followed from the start: they may be there first. */
export function useIsAlone(): boolean {
  const [isAlone, setAlone] = useState(true);
  useEvent('AgoraUserOffline', () => setAlone(true));
  useEvent('AgoraUserJoined', () => setAlone(false));
  return isAlone;
}

/** During a talk: says why nobody is heard, when one of the two has no connection. */
export function LineNotice({ isAlone }: { isAlone: boolean }) {
  const [isBroken, setBroken] = useState(false);
  useEvent('AudioQuality', ({ value }) => setBroken(value === 0));
  // Whoever hangs up goes from the channel as well, a moment before the news of it.
  return (
    (isBroken || isAlone) && (
      <Entering entrance={late}>
        <Notice text={Strings.connecting} />
      </Entering>
    )
  );
}

import { useState } from 'react';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import { Entering, late } from '@/ui/dialogs/Entrance';
import { Notice } from './Notice';

/** Whether the partner is missing in the channel. Needed from the start, since they may join first. */
export function useIsAlone(): boolean {
  const [isAlone, setAlone] = useState(true);
  useEvent('AgoraUserOffline', () => setAlone(true));
  useEvent('AgoraUserJoined', () => setAlone(false));
  return isAlone;
}

/** Explains a silence during a talk, when one of the two has no connection. */
export function LineNotice({ isAlone }: { isAlone: boolean }) {
  const [isBroken, setBroken] = useState(false);
  useEvent('AudioQuality', ({ value }) => setBroken(value === 0));
  // Delayed: after a hang-up the partner leaves the channel just before the news come.
  return (
    (isBroken || isAlone) && (
      <Entering entrance={late}>
        <Notice text={Strings.connecting} />
      </Entering>
    )
  );
}

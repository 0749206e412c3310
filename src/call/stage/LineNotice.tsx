import { useState } from 'react';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import { Entering, late } from '@/ui/dialogs/Entrance';
import { Notice } from './Notice';

/** During a talk: says why nobody is heard, when one of the two has lost the connection. */
export function LineNotice() {
  const [isBroken, setBroken] = useState(false);
  const [isAlone, setAlone] = useState(false);
  useEvent('AudioQuality', ({ value }) => setBroken(value === 0));
  useEvent('AgoraUserOffline', () => setAlone(true));
  useEvent('AgoraUserJoined', () => setAlone(false));
  // Whoever hangs up goes from the channel as well, a moment before the news of it.
  return (
    (isBroken || isAlone) && (
      <Entering entrance={late}>
        <Notice text={Strings.connecting} />
      </Entering>
    )
  );
}

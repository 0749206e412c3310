/*
 * Holds the live room's session step while it is mounted, from `enter` to `end`, and dismisses
 * itself when the voice channel is to close.
 */
import { useEffect } from 'react';
import { dismissModalDetect } from '@/core/navigation';
import { takeRoomStep } from '@/core/session/liveRoom';
import { useEvent } from '@/core/useEvent';
import type { Navigator } from '@/platform/navigator/types';
import Placeholder from '@/ui/Placeholder';

/** Makes way for a call; whoever leaves it is free again. */
export default function LiveRoomPlaceholder({ navigator }: { navigator: Navigator }) {
  useEffect(() => {
    takeRoomStep('enter');
    return () => void takeRoomStep('end');
  }, []);
  useEvent('CloseAgoraChannel', () => dismissModalDetect(navigator));
  return <Placeholder navigator={navigator} />;
}

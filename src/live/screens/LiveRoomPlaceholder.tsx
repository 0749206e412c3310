import { useEffect } from 'react';
import { releaseScreen } from '@/core/session/callState';
import type { Navigator } from '@/platform/navigator/types';
import Placeholder from '@/ui/Placeholder';

/** There is one live room at a time, and no call beside it: who leaves this one is free again. */
export default function LiveRoomPlaceholder({ navigator }: { navigator: Navigator }) {
  useEffect(() => () => releaseScreen('angelRadioViewOpened'), []);
  return <Placeholder navigator={navigator} />;
}

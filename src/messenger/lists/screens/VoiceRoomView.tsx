/*
 * Wraps the voice room list in a scene of its own, with screen tracking and its own list manager.
 */
import { useState } from 'react';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { Navigator } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { VoiceRooms } from '../components/VoiceRooms';
import { RecordListManager } from '../state/RecordListManager';

/** The voice rooms on air, as a screen of their own. */
export default function VoiceRoomView({ navigator }: { navigator: Navigator }) {
  useScreenTracking('VoiceRoomView');
  // The initialiser runs on mount, so later renders keep the same list and its loaded rows.
  const [{ voiceRoom }] = useState(() => new RecordListManager().lists);
  return (
    <SceneContainer>
      <VoiceRooms list={voiceRoom} navigator={navigator} />
    </SceneContainer>
  );
}

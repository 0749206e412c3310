import { EventBus } from '../EventBus';
import { session } from './state';

export const isInLiveRoom = () => session.angelRadioViewOpened;

/** A call needs the voice channel for itself: an open live room is closed first, and left when `go` runs. */
export function afterLiveRoom(go: () => void): void {
  if (!isInLiveRoom()) {
    go();
    return;
  }
  const subscription = EventBus.addListener('AgoraLeaveChannel', () => {
    subscription.remove();
    go();
  });
  EventBus.emit('CloseAgoraChannel');
}

import type { Room } from '@/models/Room';
import type { RoomCall } from '@/models/RoomCall';
import type { ScreenLoaders } from '@/platform/navigator/types';

/** The conversation whose other member is called. */
export type CalledRoom = Pick<Room, 'id' | 'mode' | 'other'> &
  Partial<Pick<Room, 'state' | 'isPro' | 'isFree' | 'isRandomTextRoom'>>;

interface Outgoing {
  type: 'callOut';
  room: CalledRoom;
  isVideoCall: boolean;
}
interface Incoming {
  type: 'callIn';
  roomCall: RoomCall;
  /** The member has answered already; otherwise the call still rings. */
  acceptPhone: boolean;
  isVideoCall: boolean;
}
export type CallingProps = Outgoing | Incoming;

export interface CallScreens {
  /** Opened by `CallPresenter` alone, since there is only one. */
  'views.CallingView': CallingProps;
  /** `report` is there for as long as there is something to report. */
  'views.AboutPartner': { text: string; report?: () => void };
  'views.CallingRateFeedback': { roomCall?: RoomCall; close: () => void; dismiss: () => void };
}

export const callScreens: ScreenLoaders<CallScreens> = {
  'views.CallingView': () => import('./screens/CallingView'),
  'views.AboutPartner': () => import('./screens/AboutPartner'),
  'views.CallingRateFeedback': () => import('./screens/CallingRateFeedback'),
};

import type { Room } from '@/models/Room';
import type { RoomCall } from '@/models/RoomCall';
import type { ScreenLoaders } from '@/platform/navigator/types';

/** The conversation with the called member. */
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
  /** The member has already answered; otherwise the call still rings. */
  acceptPhone: boolean;
  isVideoCall: boolean;
}
export type CallingProps = Outgoing | Incoming;

export interface CallScreens {
  /** Only `CallPresenter` opens it, since there can be only one. */
  'views.CallingView': CallingProps;
  /** `report` is missing after a report. */
  'views.AboutPartner': { text: string; report?: () => void };
  'views.CallingRateFeedback': { roomCall?: RoomCall; close: () => void; dismiss: () => void };
}

export const callScreens: ScreenLoaders<CallScreens> = {
  'views.CallingView': () => import('./screens/CallingView'),
  'views.AboutPartner': () => import('./screens/AboutPartner'),
  'views.CallingRateFeedback': () => import('./screens/CallingRateFeedback'),
};

import type { EventEmitter } from 'node:events';
import type { Call, CallStep } from './Calls';
import type { Mate } from './Mates';
import type { Member } from './Member';
import type { Entry, Room } from './Rooms';

/** What happens in the world. The realtime side brings it to the devices, residents react to it. */
export interface WorldEvents {
  /** Somebody wrote into a conversation; all its other members are to be told. */
  entry: [{ room: Room; entry: Entry }];
  read: [{ room: Room; by: Member }];
  call: [{ call: Call; to: Member; step: CallStep }];
  /** Both have decided, or one said no. `by` decided last. */
  decided: [{ mate: Mate; by: Member; success: boolean }];
  blocked: [{ by: Member; member: Member }];
  /** Every device of the member is to lose its connection. */
  signedOut: [{ member: Member }];
}

export type WorldEmitter = EventEmitter<WorldEvents>;

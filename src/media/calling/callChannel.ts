import type { Mate } from '@/models/Mate';
import type { RoomCall } from '@/models/RoomCall';

/** A call with a friend or a host, or one with a match partner. */
export type StartedCall = [mode: 'CALL', model: RoomCall] | [mode: 'MATE', model: Mate];

interface CallChannel {
  /** The same for two who go on as friends, though in another channel. */
  talk: string;
  /** The type of connection; only "agora" is supported. */
  connection?: string;
  roomname?: string;
  /** The number of other members. */
  userCount: number;
  token?: string;
}

const EVERYBODY = 1_000_000;

/** A call's voice channel. */
export function callChannel([mode, model]: StartedCall): CallChannel {
  if (mode === 'MATE') {
    const { id, connection, roomname, users } = model;
    return {
      talk: `match ${id}`,
      connection,
      roomname,
      userCount: users?.length ? users.length - 1 : 1,
    };
  }
  const { call, agora } = model;
  const userCount = model.mode === 'peep_free' ? EVERYBODY : 1;
  const { id, connection, roomname } = call ?? {};
  return { talk: `call ${id}`, connection, roomname, userCount, token: agora?.token };
}

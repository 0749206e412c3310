/*
 * Ties each record name to its class twice: `Records` gives the instance type to the type checker,
 * and `records` gives the class itself at run time. A field made with `record('User', 'user')`
 * carries only the name, and its property type is looked up in `Records`. Since serverRecord.ts
 * imports nothing but the type from here, and types are erased, the base module does not load the
 * classes that are built on it.
 */
import { AgoraToken } from './AgoraToken';
import { Challenge } from './Challenge';
import { Clan } from './Clan';
import { Gift } from './Gift';
import { GLevelInfo } from './GLevelInfo';
import { GroupRoom } from './GroupRoom';
import { HeadPicture } from './HeadPicture';
import { Interest } from './Interest';
import { KnightHistory, KnightInfo } from './KnightInfo';
import { ListenInfo } from './ListenInfo';
import { Mate } from './Mate';
import { Notification } from './Notification';
import { Present } from './Present';
import { Answer, Question } from './Question';
import { Room } from './Room';
import { RoomCall } from './RoomCall';
import { RoomDetail } from './RoomDetail';
import { RoomHistory } from './RoomHistory';
import { StreamerLevelInfo } from './StreamerLevelInfo';
import type { RecordClass } from './serverRecord';
import { User } from './User';
import { VIPBadgeInfo } from './VIPBadgeInfo';
import { WebRTCServer } from './WebRTCServer';

/** Every record class by the name under which mappings and routes refer to it. */
export interface Records {
  AgoraToken: AgoraToken;
  Answer: Answer;
  Challenge: Challenge;
  Clan: Clan;
  Gift: Gift;
  GLevelInfo: GLevelInfo;
  GroupRoom: GroupRoom;
  HeadPicture: HeadPicture;
  Interest: Interest;
  KnightHistory: KnightHistory;
  KnightInfo: KnightInfo;
  ListenInfo: ListenInfo;
  Mate: Mate;
  Notification: Notification;
  Present: Present;
  Question: Question;
  Room: Room;
  RoomCall: RoomCall;
  RoomDetail: RoomDetail;
  RoomHistory: RoomHistory;
  StreamerLevelInfo: StreamerLevelInfo;
  User: User;
  VIPBadgeInfo: VIPBadgeInfo;
  WebRTCServer: WebRTCServer;
}

/**
 * The mapped type demands an entry for each name in `Records`, so a name added there without a
 * fitting class here does not compile.
 */
export const records: { readonly [N in keyof Records]: RecordClass<Records[N]> } = {
  AgoraToken,
  Answer,
  Challenge,
  Clan,
  Gift,
  GLevelInfo,
  GroupRoom,
  HeadPicture,
  Interest,
  KnightHistory,
  KnightInfo,
  ListenInfo,
  Mate,
  Notification,
  Present,
  Question,
  Room,
  RoomCall,
  RoomDetail,
  RoomHistory,
  StreamerLevelInfo,
  User,
  VIPBadgeInfo,
  WebRTCServer,
};

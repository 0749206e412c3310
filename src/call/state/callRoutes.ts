import { ApiClient } from '@/api/ApiClient';
import type { RoomCall } from '@/models/RoomCall';

const client = ApiClient.sharedInstance();

const friends = {
  show: client.roomHistoriesShow,
  answer: client.roomHistoriesAnswer,
  decline: client.roomHistoriesDecline,
  stop: client.roomHistoriesStop,
  hangup: client.roomHistoriesHangup,
  record: client.roomHistoriesRecord,
  rate: client.sendCallQualityFeedback,
};

const randomText: typeof friends = {
  show: client.randomTextRoomHistoriesShow,
  answer: (id) => client.randomTextRoomHistoriesAnswer(id),
  decline: client.randomTextRoomHistoriesDecline,
  stop: client.randomTextRoomHistoriesStop,
  hangup: client.randomTextRoomHistoriesHangup,
  record: (id) => client.randomTextRoomHistoriesRecord(id),
  rate: client.sendRandomTextRoomCallQualityFeedback,
};

/** Calls of the random text chat have ids and routes of their own. */
export const routesOf = ({ isRandomTextRoomCall }: Pick<RoomCall, 'isRandomTextRoomCall'>) =>
  isRandomTextRoomCall ? randomText : friends;

/** The id for these routes, also used in the news of a call. */
export const idOf = ({ call }: RoomCall) => call?.id ?? '';

import { number, raw, record, records, serverRecord } from './serverRecord';

/** A clan's chat room with a page of its entries. */
export class GroupRoom extends serverRecord({
  id: number('id'),
  me: record('User', 'me'),
  others: records('User', 'others'),
  histories: records('RoomHistory', 'histories'),
  state: raw<unknown>('state'),
}) {}

import { number, raw, record, serverRecord } from './serverRecord';

/** The reply to joining a live room. */
export class ListenInfo extends serverRecord({
  freeDuration: number('free_duration'),
  /** Its id is reported on leaving. */
  listenHistory: raw<{ id: number }>('listen_history'),
  regionId: number('region_id'),
  agora: record('AgoraToken', 'agora'),
}) {}

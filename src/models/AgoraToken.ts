import { number, serverRecord, text } from './serverRecord';

/** The access to one channel of the voice and video service, or of its messaging service. */
export class AgoraToken extends serverRecord({
  token: text('token'),
  type: text('type'),
  role: number('role'),
  expiresAt: text('expires_at'),
  projectId: text('project_id'),
}) {}

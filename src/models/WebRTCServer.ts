import { serverRecord, text } from './serverRecord';

/** A relay server of the older calling path. */
export class WebRTCServer extends serverRecord({
  url: text('url'),
  username: text('username'),
  password: text('password'),
}) {
  /** Only what is filled in: an empty user name or password is no credential. */
  toJSON(): { url?: string; username?: string; password?: string } {
    const { url, username, password } = this;
    return { ...(url && { url }), ...(username && { username }), ...(password && { password }) };
  }
}

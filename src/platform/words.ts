/** What the platform says by itself to members. They come in the app's language with its texts. */
export const words = {
  /** Names the arrow that leads back. */
  back: 'Back',
  /** The one button of an alert that only tells something. */
  ok: 'OK',
  /** The error when nothing could be reached; screens show it. */
  unreachable: 'Network request failed',
  /** The same when no answer has come in time. */
  late: 'Request Timeout',
  /** Stands among Android's notifications during a call or live room, and names them in the phone's settings. */
  inVoice: 'Your conversation goes on. Tap to return.',
  voiceNotices: 'Calls and live rooms',
};

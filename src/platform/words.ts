/** What the platform says by itself to members. They come in the app's language with its texts. */
export const words = {
  /** Names the arrow that leads back. */
  back: 'Back',
  /** The one button of an alert that only tells something. */
  ok: 'OK',
  /** What members can do when nothing is reached. */
  unreachable: 'Network request failed',
  /** The same when no answer has come in time. */
  late: 'Request Timeout',
  /** Tells an ad from what members write. */
  advertisement: 'Ad',
};

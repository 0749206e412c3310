/** The platform's own texts for members. The translations replace them. */
export const words = {
  /** The label of the back arrow. */
  back: 'Back',
  /** The only button of a plain alert. */
  ok: 'OK',
  /** The advice for a failed request. */
  unreachable: 'Network request failed',
  /** The same after a timeout. */
  late: 'Request Timeout',
  /** Marks ads. */
  advertisement: 'Ad',
};

/**
 * Holds the English texts; their keys make up MessageKey, and they fill whatever another table
 * leaves out.
 */
export default {
  ok: 'OK',
  cancel: 'Cancel',
  retry: 'Retry',
  cantConnect: 'Unable to connect. Please check your network and try again.',
};

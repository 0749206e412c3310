const MB = 1024 * 1024;

/**
 * How much devices may leave here at once: no app needs as much, and a whole school at one network address no more. What
 * takes time is shared out by `http/Turns`, how often one may ask by `Pace`.
 */
export const allowed = {
  /** Bytes of a form with a file, and of any other request. The longest of those are receipts. */
  form: 20 * MB,
  record: 2 * MB,
  /** Parts of a form. */
  parts: 200,
  /** Bytes of all requests from one address that are still coming in. */
  arriving: 256 * MB,
  /** Bytes that wait until a device takes them from its connection to a database. */
  unread: 8 * MB,
  /** Listeners of one connection to a database, and those among them to one place. */
  listeners: 500,
  listenersToOne: 10,
  /** Letters of what devices name themselves and their writes by. */
  name: 100,
  /** Writes that are remembered of all strangers at one address. */
  strangersWrites: 10_000,
};

const MB = 1024 * 1024;

/**
 * How much devices may leave here at once: no app needs as much, and a whole school at one network address no more. What
 * takes time is shared out by `http/Turns`, how often one may ask by `Pace`.
 */
export const allowed = {
  /** Bytes of a form with a file, and of any other request. The longest of those are receipts. */
  form: 20 * MB,
  record: 2 * MB,
  /** Parts of a form, and values in any other request. */
  parts: 200,
  values: 30_000,
  /** Bytes of all requests from one address that are still coming in. */
  arriving: 256 * MB,
  /** Bytes of a message over a socket. The longest is a phone's offer of its voice. */
  message: MB / 8,
  /** Bytes that wait until a device takes them from its connection to a database. */
  unread: { one: 8 * MB, all: 128 * MB, few: MB / 16 },
  /** Messages that wait until it is the device's turn to be told. */
  untold: 10_000,
  /** Listeners of one connection to a database, and those among them to one place. */
  listeners: { one: 500, all: 20_000, few: 60 },
  listenersToOne: 10,
  /** Letters of what devices name themselves and their writes by. */
  name: 100,
  /** Writes that are remembered of all strangers at one address. */
  strangersWrites: 10_000,
};

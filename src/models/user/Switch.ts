/** The common start of a feature's settings on the member record. */
export interface Switch {
  enabled?: boolean;
}

/** Whole hours of the day; the end is later than the start or on the next day. */
export interface Hours {
  start: number;
  end: number;
}

/** A value for each of the two phones. */
export interface ByPhone<T> {
  ios?: T;
  android?: T;
}

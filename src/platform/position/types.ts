export interface PositionOptions {
  highAccuracy?: boolean;
  /** The time limit in milliseconds. */
  timeout?: number;
  /** The maximum age of an earlier position, in milliseconds. */
  maximumAge?: number;
}

export interface Position {
  coords: { latitude: number; longitude: number };
}

export interface PositionOptions {
  highAccuracy?: boolean;
  /** Milliseconds after which the search is given up. */
  timeout?: number;
  /** Milliseconds since which an earlier position may have been found. */
  maximumAge?: number;
}

export interface Position {
  coords: { latitude: number; longitude: number };
}

import type { StyleProp, ViewStyle } from 'react-native';

export interface Place {
  latitude: number;
  longitude: number;
}

export interface WorldMapProps {
  label: string;
  /** The initial place; the map moves when it changes. */
  place?: Place;
  /** Without a place the map shows the land around this one, and without that the world. */
  near?: Place;
  /** Reports the place in the middle whenever the member has moved the map. A pressed place moves there. */
  onMoved: (middle: Place) => void;
  style?: StyleProp<ViewStyle>;
}

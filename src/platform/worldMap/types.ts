import type { StyleProp, ViewStyle } from 'react-native';

export interface Place {
  latitude: number;
  longitude: number;
}

export interface WorldMapProps {
  label: string;
  /** Where the map begins, and goes when another is given. Without one it shows the world. */
  place?: Place;
  /** Tells the place in the middle, whenever the member has moved the map. A place that is pressed comes there. */
  onMoved: (middle: Place) => void;
  style?: StyleProp<ViewStyle>;
}

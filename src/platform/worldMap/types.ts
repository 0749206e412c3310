import type { StyleProp, ViewStyle } from 'react-native';

export interface Place {
  latitude: number;
  longitude: number;
}

export interface WorldMapProps {
  label: string;
  /** Tells the place in the middle, whenever the member has moved the map. */
  onMoved: (middle: Place) => void;
  style?: StyleProp<ViewStyle>;
}

import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';

/** What a ranking shows of one of its members or clans. */
export interface Standing {
  name?: string;
  face: ImageSourcePropType;
  isOnAir?: boolean;
  badges?: ReactNode;
  /** What the ranking counts. */
  amount?: ReactNode;
  /** Stands in a row in place of an amount that is not there. */
  otherwise?: ReactNode;
  open: () => void;
}

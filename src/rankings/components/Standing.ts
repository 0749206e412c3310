import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';

/** A member or clan as a ranking shows them. */
export interface Standing {
  name?: string;
  face: ImageSourcePropType;
  isOnAir?: boolean;
  badges?: ReactNode;
  /** The amount that is ranked. */
  amount?: ReactNode;
  /** Stands in a row in place of an amount that is not there. */
  otherwise?: ReactNode;
  open: () => void;
}

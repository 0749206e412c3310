import type { ViewProps } from 'react-native';

export interface ModalViewProps extends ViewProps {
  /** It stands on a screen of its own, below which the navigator lets nothing be reached. */
  isScreen?: boolean;
}

import type { ViewProps } from 'react-native';

export interface ModalViewProps extends ViewProps {
  /** It has a screen of its own: the navigator already blocks everything below. */
  isScreen?: boolean;
}

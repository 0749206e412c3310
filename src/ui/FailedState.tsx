import { Strings } from '@/i18n/Strings';
import { EmptyState } from './EmptyState';

/** Fills the place of what could not be loaded. */
export const FailedState = ({ text, retry }: { text?: string; retry: () => void }) => (
  <EmptyState
    picture="img_dialog_wait_too_long_sad"
    title={text ?? Strings.cantConnect}
    action={{ text: Strings.retry, onPress: retry }}
  />
);

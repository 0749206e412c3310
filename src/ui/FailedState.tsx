import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/i18n/Strings';
import { onNetworkReturn } from '@/platform/network';
import { EmptyState } from './EmptyState';

/** Fills the place of what could not be loaded, and tries again also when there is a network again. */
export const FailedState = ({ text, retry }: { text?: string; retry: () => void }) => {
  const tryAgain = useEffectEvent(retry);
  useEffect(() => {
    const returns = onNetworkReturn(() => tryAgain());
    return () => returns.remove();
  }, []);

  return (
    <EmptyState
      picture="img_dialog_wait_too_long_sad"
      title={text ?? Strings.cantConnect}
      action={{ text: Strings.retry, onPress: retry }}
    />
  );
};

import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/i18n/Strings';
import { onNetworkReturn } from '@/platform/network';
import { EmptyState } from './EmptyState';

/** Shown in place of content that could not be loaded. It also retries when the network returns. */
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

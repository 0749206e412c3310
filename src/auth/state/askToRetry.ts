import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { onNetworkReturn } from '@/platform/network';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';

/** Phones don't tell when a service is back, and not always when a network is. */
const PAUSE_MS = 10_000;

/** The open question, until the member answers it or is led on. */
let question: DialogBuilder | undefined;
/** The next try, while none is running. */
let next: { begin: () => void; forget: () => void } | undefined;

/**
 * Nobody could be signed in. The member reads why and may try again, and the app does so by itself: after a pause, and
 * as soon as there is a network again.
 */
export function askToRetry(navigator: Navigator, reason: string, retry: () => void): void {
  next?.forget();
  const forget = () => {
    clearTimeout(timer);
    networkReturn.remove();
    next = undefined;
  };
  const begin = () => {
    forget();
    retry();
  };
  const timer = setTimeout(begin, PAUSE_MS);
  const networkReturn = onNetworkReturn(begin);
  next = { begin, forget };

  const isAnswered = () => {
    question = undefined;
  };
  const onPress = () => {
    isAnswered();
    next?.begin();
  };
  question ??= new DialogBuilder(navigator, {
    title: Strings.cantConnect,
    message: reason === Strings.cantConnect ? Strings.checkInternet : reason,
    singleAction: { text: Strings.retry, onPress },
  })
    .setReplacedCallback(isAnswered)
    .show();
}

/** The member is led on. */
export function stopAsking(): void {
  next?.forget();
  question?.dismiss();
  question = undefined;
}

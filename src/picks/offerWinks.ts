import { closesItself } from '@/core/navigation';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { winkTopics } from './state/topics';

/** Offers a first hello to somebody who suits the member. Answers whether it does. */
export async function offerWinkHello(
  occasion: 'profile' | 'toggle',
  navigator: Navigator,
): Promise<boolean> {
  const { user } = session;
  const isMeant = user?.winkHelloConfig?.[`show_after_${occasion}`];
  // Comes last, since it says yes only once in a run.
  if (!isMeant || winkTopics().length === 0 || !(await user.shouldShowWinkHello(occasion)))
    return false;
  navigator.showModal({ screen: 'views.WinkHelloView', ...closesItself });
  return true;
}

/** Asks the member the service's question. Answers whether it does. */
export async function askWinkQuestion(navigator: Navigator): Promise<boolean> {
  const { user } = session;
  if (!user?.winkFemaleConfig?.topic || !(await user.shouldShowWinkReplyDialog())) return false;
  (await catalog()).winkAnswerDialog(navigator);
  return true;
}

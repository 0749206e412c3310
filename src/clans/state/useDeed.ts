import { reasonOf } from '@/core/reasonOf';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { Tell } from '@/ui/useTell';
import { renewClan } from './ownClan';

/**
 * For what costs or counts: one at a time, and only what the service has agreed to changes anything here. A deed
 * answers whether it has; what the service says against it is told in its own words.
 */
export function useDeed(tell: Tell) {
  const { isBusy, once } = useOneAtATime();

  async function run(deed: () => Promise<boolean | undefined>): Promise<void> {
    try {
      // Absent when another one is running.
      if ((await once(async () => Boolean(await deed()))) !== false) return;
      tell(Strings.tryAgainLater);
    } catch (error) {
      tell(reasonOf(error));
    }
    // What the member has gone by may be old: who has asked to join may be in another clan by now.
    void renewClan();
  }
  return { isBusy, run };
}

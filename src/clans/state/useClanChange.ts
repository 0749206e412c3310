import { reasonOf } from '@/core/reasonOf';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { Tell } from '@/ui/useTell';
import { renewClan } from './ownClan';

/**
 * Runs a change of the clan, one at a time. It answers whether the service agreed; nothing changes here before that.
 * Refusals show in the service's own words.
 */
export function useClanChange(tell: Tell) {
  const { isBusy, once } = useOneAtATime();

  async function run(deed: () => Promise<boolean | undefined>): Promise<void> {
    try {
      // Absent when another one is running.
      if ((await once(async () => Boolean(await deed()))) !== false) return;
      tell(Strings.tryAgainLater);
    } catch (error) {
      tell(reasonOf(error));
    }
    // The member may have acted on old data, such as a request from somebody now in another clan.
    void renewClan();
  }
  return { isBusy, run };
}

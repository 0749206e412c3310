import { ApiClient } from '@/api/ApiClient';
import { quietly } from '../quietly';

/** Reports what went wrong inside the app. `place` names the step or the screen. */
export function reportFailure(place: string, error: unknown): void {
  const { message, stack } = error instanceof Error ? error : new Error(String(error));
  quietly(() => ApiClient.sharedInstance().postTestError({ place, message, stack }));
}

/** Takes a step that the member can do without: its failure is reported, and stops nothing else. */
export async function attempt(place: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    reportFailure(place, error);
  }
}

import { session } from '@/core/session/state';

export interface WinkTopic {
  id: number;
  title: string;
}

/** Topics for the first words to a stranger. */
export const winkTopics = (): readonly WinkTopic[] => session.user?.winkHelloConfig?.topics ?? [];

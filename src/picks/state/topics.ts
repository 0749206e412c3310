import { session } from '@/core/session/state';

export interface WinkTopic {
  id: number;
  title: string;
}

/** With what the member may break the ice. */
export const winkTopics = (): readonly WinkTopic[] => session.user?.winkHelloConfig?.topics ?? [];

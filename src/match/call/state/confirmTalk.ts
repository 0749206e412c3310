import { ApiClient } from '@/api/ApiClient';
import type { Mate } from '@/models/Mate';

const ATTEMPTS = 5;

/** Tells the server that both are talking, and then in which channel. */
export async function confirmTalk({ id = 0, roomname }: Mate): Promise<void> {
  const client = ApiClient.sharedInstance();
  for (let attempt = 1; attempt <= ATTEMPTS; attempt += 1) {
    try {
      await client.recordMate(id, 'accept');
      await client.matchRecording(id, { roomname }).catch(() => {});
      return;
    } catch {
      // The next attempt follows at once. If all fail, the talk goes on unconfirmed.
    }
  }
}

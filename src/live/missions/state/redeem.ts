import { ApiClient } from '@/api/ApiClient';
import { isRefusal } from '@/api/ServerError';
import type { Id } from '@/core/session/state';

const ATTEMPTS = 2;

/** Redeems missions with the service's signature for the room. After a refusal it is replaced once. */
export function createRedeemer(roomHistoryId: () => Id | undefined) {
  let sign: string | undefined;
  return async (request: (proof: { room_history_id: Id; sign: string }) => Promise<unknown>) => {
    const room_history_id = roomHistoryId();
    if (room_history_id === undefined) return;
    for (let attempt = 1; attempt <= ATTEMPTS; attempt += 1) {
      sign ??= (await ApiClient.sharedInstance().fetchDiamondMissionSign({ room_history_id }))
        ?.sign;
      if (!sign) return;
      try {
        await request({ room_history_id, sign });
        return;
      } catch (error) {
        // After a lost answer another signature could redeem the mission twice.
        if (!isRefusal(error)) return;
        sign = undefined;
      }
    }
  };
}

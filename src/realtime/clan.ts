import { EventBus } from '@/core/EventBus';
import type { Id } from '@/core/session/state';
import { liveDatabase } from './database/databases';
import type { Stop } from './database/Place';

/** What members did for the clan, as the service lists it. */
type ClanActivityList = Record<string, unknown>[];

declare module '@/core/EventBus' {
  interface Events {
    ClanAllActivity: { allActivityAmount?: number; allActivityList?: ClanActivityList };
    ClanWeekActivity: { weekActivityAmount?: number; weekActivityList?: ClanActivityList };
  }
}

interface ClanNode {
  all_activity_amount?: number;
  all_activity?: ClanActivityList;
  week_activity_amount?: number;
  week_activity?: ClanActivityList;
}

let stop: Stop | undefined;

/** Tells a clan's activity figures until `leaveClan`. */
export function initClan(id: Id): void {
  leaveClan();
  stop = liveDatabase.child('clan', id).listen((value) => {
    const clan = (value ?? {}) as ClanNode;
    const { all_activity_amount: allActivityAmount, all_activity: allActivityList } = clan;
    const { week_activity_amount: weekActivityAmount, week_activity: weekActivityList } = clan;
    if (allActivityAmount || allActivityList) {
      EventBus.emit('ClanAllActivity', { allActivityAmount, allActivityList });
    }
    if (weekActivityAmount || weekActivityList) {
      EventBus.emit('ClanWeekActivity', { weekActivityAmount, weekActivityList });
    }
  });
}

export function leaveClan(): void {
  stop?.();
  stop = undefined;
}

import { EventBus } from '@/core/EventBus';
import type { Id } from '@/core/session/state';
import type { Picture } from '@/models/Picture';
import { liveDatabase } from './database/databases';
import type { Stop } from './database/Place';

/** A member's activity in the clan. */
export interface ClanActivity {
  id: Id;
  name?: string;
  activity?: number;
  /** One of `ClanRole`. */
  role?: string;
  /** 1 for a man. */
  gender?: number;
  profilePicture?: Picture;
}

declare module '@/core/EventBus' {
  interface Events {
    ClanAllActivity: { allActivityAmount: number; allActivityList: ClanActivity[] };
    ClanWeekActivity: { weekActivityAmount: number; weekActivityList: ClanActivity[] };
  }
}

interface ClanNode {
  all_activity_amount?: number;
  all_activity?: (ClanActivity | null)[];
  week_activity_amount?: number;
  week_activity?: (ClanActivity | null)[];
}

/** The database drops empty lists, and returns others as records. */
const listed = (list: ClanNode['all_activity']) =>
  Object.values(list ?? {}).filter((row) => row != null);

let stop: Stop | undefined;

/** Reports a clan's activity until `leaveClan`. A new week begins empty. */
export function initClan(id: Id): void {
  leaveClan();
  stop = liveDatabase.child('clan', id).listen((value) => {
    const clan = (value ?? {}) as ClanNode;
    EventBus.emit('ClanAllActivity', {
      allActivityAmount: clan.all_activity_amount ?? 0,
      allActivityList: listed(clan.all_activity),
    });
    EventBus.emit('ClanWeekActivity', {
      weekActivityAmount: clan.week_activity_amount ?? 0,
      weekActivityList: listed(clan.week_activity),
    });
  });
}

export function leaveClan(): void {
  stop?.();
  stop = undefined;
}

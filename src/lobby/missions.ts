/*
 * Finds, in the member's mission list, the first unfinished mission of a given kind that still
 * lacks some of its required count.
 */
import { ApiClient } from '@/api/ApiClient';
import type { Mission } from '@/api/routes/rewards';

/**
 * Derived from the client's own method, so a kind of mission that cannot be claimed is refused by
 * the type checker.
 */
type Rule = Parameters<ReturnType<typeof ApiClient.sharedInstance>['accomplishMission']>[0];

/** The mission of this kind that the member can accomplish today. */
export async function missionDue(rule: Rule['rule_condition']): Promise<Mission | undefined> {
  const { mission_status: all = [] } = await ApiClient.sharedInstance().fetchMissionList();
  // Missing counts are 0, and 0 < 0 is false, so a mission without `require_count` is never due.
  // An empty list gives undefined.
  return all.find(
    ({ rule_condition, accomplish = 0, require_count = 0, is_finished }) =>
      rule_condition === rule && accomplish < require_count && !is_finished,
  );
}

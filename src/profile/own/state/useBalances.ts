/*
 * Loads two balances in separate effects, so neither waits for the other. Catnip stays in local
 * state and is returned, while the number of waves goes into the session's member.
 */
import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { changeUser } from '@/core/session/member';
import { monthOfHosts } from '@/core/time/dates';

/** Loads balances that the member's record lacks. Returns this month's catnip once it is known. */
export function useBalances(hasWaves: boolean): number | undefined {
  const [catnips, setCatnips] = useState<number>();
  useEffect(() => {
    quietly(async () => {
      const months = await ApiClient.sharedInstance().fetchStreamerReportsSummary();
      const thisMonth = monthOfHosts();
      // A month without a report counts as 0; undefined is left to mean that nothing has loaded
      // yet.
      setCatnips(months.find(({ month }) => month === thisMonth)?.catnips ?? 0);
    });
  }, []);
  useEffect(() => {
    if (!hasWaves) return;
    quietly(async () => {
      const { likes_count } = await ApiClient.sharedInstance().reloadLikesCount();
      // Compared with undefined because 0 is a valid count and must be stored.
      if (likes_count !== undefined) changeUser({ likesCount: likes_count });
    });
  }, [hasWaves]);
  return catnips;
}

import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { ToppedUpRecord } from '@/api/routes/levels';
import { getToppedUpListConfig } from '@/core/config/offers';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useReply } from '@/core/useReply';

/** After so many empty answers no more months are asked for. */
const PATIENCE = 2;

interface Earlier {
  readonly records: readonly ToppedUpRecord[];
  /** How many months have been asked for. */
  readonly months: number;
  readonly emptyAnswers: number;
  readonly hasFailed: boolean;
}

const fetch = (offset: number, limit: number) =>
  ApiClient.sharedInstance().fetchToppedUpRecords({ offset, limit });

/** The member's purchases of cans: the latest months first, and the earlier ones on request. */
export function useToppedUpRecords() {
  const [{ latest_limit, all_limit, pagination }] = useState(getToppedUpListConfig);
  const reply = useReply(() => fetch(0, latest_limit));
  const [earlier, setEarlier] = useState<Earlier>({
    records: [],
    months: latest_limit,
    emptyAnswers: 0,
    hasFailed: false,
  });
  const { isBusy, once } = useOneAtATime();
  const step = all_limit - latest_limit;
  const hasMore = earlier.emptyAnswers < PATIENCE;

  const more = () =>
    once(async () => {
      if (!reply.value || !hasMore) return;
      try {
        const { records = [] } = await fetch(earlier.months, step);
        setEarlier({
          records: [...earlier.records, ...records],
          months: earlier.months + step,
          emptyAnswers: earlier.emptyAnswers + (records.length > 0 ? 0 : 1),
          hasFailed: false,
        });
      } catch {
        // The same months are asked for again.
        setEarlier({ ...earlier, hasFailed: true });
      }
    });

  const isOpened = earlier.months > latest_limit;
  return {
    reply,
    records: [...(reply.value?.records ?? []), ...earlier.records],
    isLoadingMore: isBusy,
    hasFailed: earlier.hasFailed,
    /** The earlier months have come. */
    isOpened,
    more,
    /** Runs at the list's end. Once earlier months were opened, the next ones load by themselves. */
    reachEnd: () => {
      if (pagination && isOpened && !earlier.hasFailed) more();
    },
    pagination,
    latestMonths: latest_limit,
    allMonths: all_limit,
  };
}

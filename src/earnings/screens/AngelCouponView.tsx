/*
 * Lists the call coupons of the member, with a skeleton for the wait and a picture for an empty
 * list. The screen makes its own paged list and hands it to PagedListView, which draws each coupon
 * as a row.
 */
import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { CallCoupon } from '@/models/user/MemberCoupons';
import { EmptyState } from '@/ui/EmptyState';
import { PagedListView } from '@/ui/PagedListView';
import { RowSkeleton } from '@/ui/RowSkeleton';
import { SceneContainer } from '@/ui/SceneContainer';
import { CallCouponRow } from '../components/CallCouponRow';

/**
 * A reply without data becomes an empty list of rows, not an error.
 */
const createCoupons = () =>
  createPagedList<CallCoupon>({
    // They come all at once.
    fetch: async () => ({
      rows: (await ApiClient.sharedInstance().fetchCallCoupons()).data ?? [],
    }),
    // The coupon's id tells rows apart, so it has to be unique in the list.
    keyOf: ({ id }) => id,
  });

export default function AngelCouponView() {
  useScreenTracking('AngelCouponView');
  // The function itself is passed, not its result, so React calls it for the first render and the
  // same list survives later ones.
  const [coupons] = useState(createCoupons);
  return (
    <SceneContainer>
      <PagedListView
        list={coupons}
        draw={(coupon) => <CallCouponRow coupon={coupon} />}
        skeleton={<RowSkeleton face={72} height={96} />}
        rowHeight={120}
        empty={<EmptyState picture="img_match_cat" title={Strings.angelCouponView_empty} />}
      />
    </SceneContainer>
  );
}

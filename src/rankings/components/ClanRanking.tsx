/*
 * Shows the clan rankings by period. Each clan is turned into a Standing, the common shape that
 * Periods draws both on the podium and in the rows, so nothing below this component needs to know
 * about clans. A press on one opens its detail view.
 */
import { useState } from 'react';
import { useUser } from '@/core/useUser';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import { ClanBadgeImage } from '@/ui/badges/ClanBadgeImage';
import { ClanLevelBadgeImage } from '@/ui/badges/ClanLevelBadgeImage';
import { faceOf } from '@/ui/faceOf';
import { Amount } from '../Amount';
import { clanRankings } from '../state/rankings';
import { Periods } from './Periods';
import type { RankingPageProps } from './RankingPage';
import type { Standing } from './Standing';

export function ClanRanking({ navigator }: RankingPageProps) {
  const hasClan = Boolean(useUser()?.groupConfig?.group_id);
  // The argument counts on the first render only, so the same lists stay for as long as the
  // component does.
  const [periods] = useState(clanRankings);
  function standingOf(clan: Clan): Standing {
    // A clan without an activity amount shows 0 rather than a gap.
    const { id, name, groupPicture, levelSkinInfo, skinInfo, activityAmount = 0 } = clan;
    return {
      name,
      face: faceOf({ profilePicture: groupPicture }),
      badges: (
        <>
          <ClanLevelBadgeImage
            clanBadgeLevel={levelSkinInfo?.level}
            clanBadgeColor={levelSkinInfo?.style}
          />
          <ClanBadgeImage {...skinInfo?.group_badge} />
        </>
      ),
      amount: <Amount sign="clan_fill_fire">{commafy(activityAmount)}</Amount>,
      open: () => navigator.push({ screen: 'views.ClanDetailView', passProps: { clanId: id } }),
    };
  }
  return (
    <Periods
      periods={periods}
      standingOf={standingOf}
      empty={hasClan ? Strings.leaderboardView_empty : Strings.leaderboardView_clanEmpty}
    />
  );
}

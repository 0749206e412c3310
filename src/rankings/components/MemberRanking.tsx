/*
 * Shows one of the member rankings by period, chosen by type. Each member becomes a Standing for
 * Periods to draw, while the caller decides who is on air and what a press does.
 */
import { useState } from 'react';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { LevelBadges } from '@/ui/badges/LevelBadges';
import { faceOf } from '@/ui/faceOf';
import { Amount } from '../Amount';
import { memberRankings } from '../state/rankings';
import { talkingTime } from '../state/talkingTime';
import { Periods } from './Periods';
import type { RankingPageProps } from './RankingPage';
import type { Standing } from './Standing';

interface MemberRankingProps extends RankingPageProps {
  type: keyof typeof memberRankings;
}

export function MemberRanking({ type, navigator, isOnAir, openMember }: MemberRankingProps) {
  // Only the first type counts: changing the prop later would keep the old periods, so each type
  // needs its own mounted component.
  const [periods] = useState(memberRankings[type]);
  function standingOf(member: User): Standing {
    const { id, name, catnip, talkingMins } = member;
    // A catnip of 0 or none leaves out the amount, and rows then fall back to the talking time.
    // There 0 minutes still counts as a value.
    return {
      name,
      face: faceOf(member),
      isOnAir: isOnAir(id),
      badges: <LevelBadges member={member} navigator={navigator} />,
      amount: catnip ? (
        <Amount sign="img_icon_mint">{commafy(Math.round(catnip))}</Amount>
      ) : undefined,
      otherwise:
        talkingMins === undefined ? undefined : (
          <Amount sign="img_icon_record">{talkingTime(talkingMins)}</Amount>
        ),
      open: () => openMember(member),
    };
  }
  return (
    <Periods periods={periods} standingOf={standingOf} empty={Strings.leaderboardView_empty} />
  );
}

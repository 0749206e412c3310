/*
 * Sums up the other member in the call's head: name, a few chips and a way to their description.
 * Each chip depends on its own condition, and the notice below appears only during the talk.
 */
import type { User } from '@/models/User';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { AgeChip, Chip } from '@/ui/Chip';
import { Head } from '../stage/Head';
import { LineNotice } from '../stage/LineNotice';

interface CallerProps {
  user: User;
  isPro: boolean;
  isTalking: boolean;
  isAlone: boolean;
  /** Opens the partner's own description. */
  showAboutMe: () => void;
}

/** The other member's profile, in short. */
export function Caller({ user, isPro, isTalking, isAlone, showAboutMe }: CallerProps) {
  // An empty distance gets no chip, whereas an age of 0 would, being compared with undefined.
  const distance = user.distanceDisplay();
  return (
    <Head
      name={user.name}
      more={{ open: showAboutMe }}
      chips={
        <>
          {user.age !== undefined && <AgeChip user={user} />}
          {distance && <Chip text={distance} />}
          {isPro && !user.hideBadge && <VipLevelBadge vipBadgeLevel={user.vipBadgeLevel} />}
        </>
      }
    >
      {isTalking && <LineNotice isAlone={isAlone} />}
    </Head>
  );
}

/*
 * Builds a line of labels about one member, chosen by what that member is and by who is looking.
 * Each candidate is either a chip or a falsy value; the falsy ones are filtered out, and the rest
 * keep the order of the array. With neither a chip nor a level there is no line at all.
 */
import { getTheme } from '@/core/Theme';
import { getTimePeriodFromNow } from '@/core/time/periods';
import { DAY_S } from '@/core/time/units';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { GLevelBadge } from '@/ui/badges/GLevelBadge';
import { Chip } from '@/ui/Chip';
import { ChipLine } from './components/ChipLine';
import { goalOf, voiceOf } from './components/signs';

/** Only for administrators, in their language. */
const SELECTED = '精選';

/** Short labels about a member. */
export function CellChips({ member }: { member: User }) {
  // The one who looks, as opposed to member, who is shown. Several chips depend on both.
  const me = useUser();
  const { createdAt, isPromoted, isPremium, price } = member;
  // Compared in seconds: an account 3,600 seconds old is new, one of 86,400 is not. An unknown
  // creation date never counts as new.
  const isNew = createdAt !== undefined && getTimePeriodFromNow(createdAt) < DAY_S;
  const goal = goalOf(member);
  const voice = voiceOf(member);
  const gLevel = me?.isAngel ? member.gLevel : undefined;
  // The order here is the order on screen. A promoted member gets one of two chips, never both,
  // and a missing price is shown as 0.
  const chips = [
    isPromoted &&
      (isPremium
        ? { text: Strings.promotedUser_hot, colour: PINK }
        : { text: Strings.promotedUser_new, colour: GREEN }),
    me?.isAngel && isNew && { text: 'New', colour: '#F5BC53' },
    me?.isAdmin && member.isSelected && { text: SELECTED, colour: solid.blue },
    me?.isCansPaymentEnabled() && {
      text: me.membership?.is_star_premium
        ? Strings.freeChat
        : Strings.formatString(Strings.professionPricePerMinute, price ?? 0),
    },
    member.isFriendly && { text: Strings.starlistView_oftenAnswer, colour: GREEN },
    goal && { text: `${goal.icon} ${goal.text}`, colour: goal.backgroundColor },
    voice && { text: voice.text, colour: voice.backgroundColor },
    member.gameConfig && { text: Strings.onlineTabView_game, colour: 'rgb(166,102,235)' },
  ].filter((chip) => !!chip);
  // A level alone is enough to keep the line, as the badge is drawn apart from the chips.
  if (chips.length === 0 && !gLevel) return null;
  return (
    <ChipLine>
      <GLevelBadge size="middle" gLevel={gLevel} />
      {chips.map((chip, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two may say the same, such as "New"
        <Chip key={place} {...chip} />
      ))}
    </ChipLine>
  );
}

/**
 * These constants stand below the component that uses them, which works because they are read at
 * render, after the module has loaded.
 */
const PINK = '#D6336C';
const GREEN = '#10883C';
const { solid } = getTheme();

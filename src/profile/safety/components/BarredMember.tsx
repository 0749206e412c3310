/*
 * Draws a member's row with a button that bars them or lets them back. The row itself opens the
 * member; the button only changes the state.
 */
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { faceOf } from '@/ui/faceOf';
import { FACE, MemberRow } from '@/ui/members/MemberRow';
import { useOptimistic } from '@/ui/useOptimistic';
import type { Barred } from '../state/barredMembers';

interface BarredMemberProps {
  row: Barred;
  /** Rejects when it has failed. */
  setBarred: (isBarred: boolean) => Promise<void>;
  open: () => void;
}

export function BarredMember({ row: { member, isBarred }, setBarred, open }: BarredMemberProps) {
  // Text, colour and the next value all come from `shown`, not from `isBarred`, so a press asks
  // for the opposite of what the button displays: while it offers to unblock, a press passes
  // `false`.
  const { shown, change } = useOptimistic(isBarred, setBarred);
  return (
    <MemberRow
      member={member}
      face={<Avatar size={FACE} source={faceOf(member)} />}
      onPress={open}
      action={
        <Button
          tone="plain"
          text={shown ? Strings.commentUnblock : Strings.commentBlock}
          textStyle={{ color: shown ? linkBlue : text.danger }}
          onPress={() => void change(!shown)}
        />
      }
    />
  );
}

const { linkBlue, text } = getTheme();

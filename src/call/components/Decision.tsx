/*
 * Turns the elapsed seconds into the question's countdown, held at 0 so that a late redraw can't
 * show a negative time; once the member has agreed, the text changes and both answers lose their
 * handlers, so the choice can't be sent again.
 */
import { Strings } from '@/i18n/Strings';
import { FriendQuestion } from '../stage/FriendQuestion';
import type { Call } from '../state/call';
import { DECIDE_SECONDS } from '../state/passTime';

interface DecisionProps {
  call: Pick<Call, 'elapsed' | 'hasAgreed'>;
  decide: (isYes: boolean) => void;
}

/** Asks after a paid call whether to become friends. */
export const Decision = ({ call: { elapsed, hasAgreed }, decide }: DecisionProps) => (
  <FriendQuestion
    text={hasAgreed ? Strings.decideWait : Strings.matchStatusDecide}
    left={Math.max(0, DECIDE_SECONDS - elapsed)}
    limit={DECIDE_SECONDS}
    hint={Strings.decideHint}
    yes={hasAgreed ? undefined : () => decide(true)}
    no={hasAgreed ? undefined : () => decide(false)}
  />
);

/*
 * Translates the state of the call into the props of a FriendQuestion. In WillPlay it is a notice
 * without answers that counts down to the talk going on; otherwise it counts down the time to
 * decide.
 */
import { FriendQuestion } from '@/call/stage/FriendQuestion';
import { Constants } from '@/core/Constants';
import { Strings } from '@/i18n/Strings';
import type { MatchCall } from '../state/call';
import { MatchStatus } from '../state/MatchStatus';

const { DECIDE_SECOND, WILL_PLAY_SECOND } = Constants;

interface DecideProps {
  call: MatchCall;
  yes: () => void;
  no: () => void;
}

/** The question of friendship, with the member's answer and the time left for the partner's. */
export function Decide({ call, yes, no }: DecideProps) {
  const { status, elapsed, socketConnected, hasDecided } = call;
  if (status === MatchStatus.WillPlay)
    return (
      <FriendQuestion
        text={Strings.matchStatusSuccess}
        left={Math.max(0, WILL_PLAY_SECOND - elapsed)}
        hint={Strings.chatContinue}
        isConnected={socketConnected}
      />
    );
  // An answer is withdrawn by passing undefined. Yes goes once hasDecided is set, but no stays
  // while the status is Decide, so a member who agreed still has it.
  const isOpen = status === MatchStatus.Decide;
  return (
    <FriendQuestion
      text={isOpen ? Strings.matchStatusDecide : `${Strings.matchStatusWaiting}...`}
      left={Math.max(0, DECIDE_SECOND - elapsed)}
      limit={DECIDE_SECOND}
      hint={Strings.decideHint}
      isConnected={socketConnected}
      yes={hasDecided ? undefined : yes}
      no={isOpen ? no : undefined}
    />
  );
}

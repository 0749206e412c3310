/*
 * Checks three reasons to leave a member alone, one at a time, and then that none is left.
 */
import { User } from '@/models/User';
import { takeCallStep } from '../session/callState';
import { takeRoomStep } from '../session/liveRoom';
import { session } from '../session/state';
import { isMemberFree } from './isMemberFree';

it('leaves members alone who talk, listen, or have to agree to new terms', () => {
  const member = new User();
  session.user = member;
  // Asks between the two steps and undoes the state before it returns, so that no reason hides
  // behind another.
  const during = (begin: () => unknown, end: () => unknown) => {
    begin();
    const isFree = isMemberFree();
    end();
    return isFree;
  };
  const terms = (isNew: boolean) => () => Object.assign(member, { requireConfirmTos: isNew });
  const busy = [
    during(
      () => takeCallStep('ring'),
      () => takeCallStep('endCall'),
    ),
    during(
      () => takeRoomStep('join'),
      () => takeRoomStep('end'),
    ),
    during(terms(true), terms(false)),
  ];
  // The closing true shows that each false came from its own state.
  expect([...busy, isMemberFree()]).toEqual([false, false, false, true]);
});

import { type CallStateStep, takeCallStep } from './callState';
import { session } from './state';

const { None, Matching, Calling, Seeking } = session.CallState;

it('lets no late step of a search end a call, and no call begin in the middle of a match', () => {
  const walked = (
    [
      'joinLine',
      'meetPartner',
      'startCall',
      'endMatching',
      'startCall',
      'endMatching',
      'joinLine',
      'endCall',
    ] satisfies CallStateStep[]
  ).map((step) => [takeCallStep(step), session.callState, session.isSeekingStatus]);
  expect(walked).toEqual([
    [true, Seeking, true],
    [true, Matching, true],
    [false, Matching, true],
    [true, None, false],
    [true, Calling, false],
    [false, Calling, false],
    [false, Calling, false],
    [true, None, false],
  ]);
});

import { takeCallStep } from './callState';
import { followVoice } from './followVoice';
import { takeRoomStep } from './liveRoom';

const mockSteps: string[] = [];
jest.mock('@/platform/backgroundVoice', () => ({
  backgroundVoice: { begin: () => mockSteps.push('begin'), end: () => mockSteps.push('end') },
}));

it('lets the phone go on from the first ring to the end of the last live room', () => {
  followVoice();
  takeCallStep('joinLine');
  takeCallStep('endMatching');
  expect(mockSteps).toEqual([]);
  takeCallStep('startCall');
  expect(mockSteps).toEqual(['begin']);
  takeCallStep('endCall');
  for (const step of ['join', 'enter', 'minimize', 'join', 'enter', 'leave'] as const)
    takeRoomStep(step, 7);
  expect(mockSteps).toEqual(['begin', 'end', 'begin']);
  takeRoomStep('end');
  expect(mockSteps).toEqual(['begin', 'end', 'begin', 'end']);
});

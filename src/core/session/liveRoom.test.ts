import { takeCallStep } from './callState';
import { afterLiveRoom, isInLiveRoom, liveRoom, type RoomStep, takeRoomStep } from './liveRoom';
import { session } from './state';

const { None, Calling, Seeking } = session.CallState;

it('leads from room to room, and leaves the member free for a search while one is minimized', () => {
  const walked = (
    [
      ['join', 5],
      ['join', 6],
      ['enter'],
      ['minimize'],
      ['enter'],
      ['join', 7],
      ['leave'],
      ['minimize'],
      ['end'],
      ['end'],
    ] satisfies [RoomStep, number?][]
  ).map(([step, hostId]) => {
    const isTaken = takeRoomStep(step, hostId);
    const { phase, hostId: host } = liveRoom.get();
    return [isTaken, phase, host, session.callState];
  });
  expect(walked).toEqual([
    [true, 'joining', 5, None],
    [true, 'joining', 6, None],
    [true, 'inside', 6, Calling],
    [true, 'minimized', 6, None],
    [false, 'minimized', 6, None],
    [true, 'joining', 7, None],
    [true, 'leaving', 7, None],
    [false, 'leaving', 7, None],
    [true, 'none', undefined, None],
    [false, 'none', undefined, None],
  ]);
});

it('leaves a room before a call begins, and neither ends that call nor a place in the line', () => {
  const states: number[] = [];
  const begin = () => {
    states.push(session.callState);
    takeCallStep('startCall');
  };
  afterLiveRoom(begin);
  takeCallStep('endCall');
  takeRoomStep('join', 5);
  takeRoomStep('enter');
  afterLiveRoom(begin);
  expect([isInLiveRoom(), takeRoomStep('join', 6)]).toEqual([true, false]);
  takeRoomStep('end');
  expect(states).toEqual([None, None]);
  expect(session.callState).toBe(Calling);

  takeCallStep('endCall');
  takeCallStep('joinLine');
  takeRoomStep('join', 5);
  takeRoomStep('enter');
  takeRoomStep('end');
  expect(session.callState).toBe(Seeking);
});

/*
 * Plays timed steps of connection and app return against tellMissedNews and compares the seconds
 * at which NewsMissed is emitted. Each step is an absolute second and an event, and the fake clock
 * moves from one to the next.
 */
import { EventEmitter } from 'node:events';
import type { Socket } from 'socket.io-client';
import { EventBus } from '@/core/EventBus';
import { SECOND } from '@/core/time/units';
import { tellMissedNews } from './tellMissedNews';

let mockComeBack: () => void;
jest.mock('@/platform/appState', () => ({
  ...jest.requireActual('@/platform/appState'),
  onAppReturn(listener: typeof mockComeBack) {
    mockComeBack = listener;
    return { remove: () => {} };
  },
}));

/**
 * Gives 20 off, 21 on, 23 off, 24 on, up to 48 on. After the report at 21, the next may come at
 * 31: each cut cancels the waiting timer, and the connection at 30 sets it for the remaining
 * second.
 */
const flickering = Array.from({ length: 10 }, (_, i) => `${20 + 3 * i} off, ${21 + 3 * i} on`);

it.each`
  what                                  | steps                           | told
  ${'the start'}                        | ${'1 on'}                       | ${[]}
  ${'a cut at the start'}               | ${'0 on, 1 off, 1.5 on'}        | ${[1.5]}
  ${'a late first connection'}          | ${'0 off, 9 on'}                | ${[9]}
  ${'a connection that comes and goes'} | ${flickering.join(', ')}        | ${[21, 31, 41, 51]}
  ${'a return to the app'}              | ${'20 off, 40 return, 40.5 on'} | ${[40.5]}
  ${'a return without connection'}      | ${'20 off, 30 return, 35 on'}   | ${[32, 42]}
`('asks what has happened after $what', ({ steps, told: expected }) => {
  jest.useFakeTimers();
  const began = Date.now();
  const now = () => (Date.now() - began) / SECOND;
  const told: number[] = [];
  const listening = EventBus.addListener('NewsMissed', () => told.push(now()));
  const socket = Object.assign(new EventEmitter(), { connected: true });
  const stop = tellMissedNews(socket as unknown as Socket);
  // Must come after tellMissedNews, which registers the listener that mockComeBack holds.
  const happen: Record<string, () => void> = {
    on: () => Object.assign(socket, { connected: true }).emit('connect'),
    off: () => Object.assign(socket, { connected: false }).emit('disconnect'),
    return: mockComeBack,
  };
  for (const step of steps.split(', ')) {
    const [second, happens] = step.split(' ');
    jest.advanceTimersByTime((second - now()) * SECOND);
    happen[happens]?.();
  }
  // Lets delayed reports arrive, such as the one at 42: the report at 32 plus the pause of 10
  // seconds.
  jest.advanceTimersByTime(60 * SECOND);
  stop();
  listening.remove();
  jest.useRealTimers();
  expect(told).toEqual(expected);
});

/*
 * Puts a throwing listener between two recording ones. Fake timers hold back the errors that the
 * bus rethrows from a timeout until the test runs them.
 */
import { EventBus } from './EventBus';

declare module './EventBus' {
  interface Events {
    testEvent: number;
  }
}

describe('EventBus', () => {
  it('calls the listeners in order, also after one has failed', () => {
    jest.useFakeTimers();
    const heard: string[] = [];
    const subscriptions = [
      EventBus.addListener('testEvent', (n) => heard.push(`a${n}`)),
      EventBus.addListener('testEvent', () => {
        throw new Error('broken listener');
      }),
      EventBus.addListener('testEvent', (n) => heard.push(`b${n}`)),
    ];
    EventBus.emit('testEvent', 1);
    // With the first recorder gone, the second event adds b2 but no a2.
    subscriptions[0]?.remove();
    EventBus.emit('testEvent', 2);
    expect(heard).toEqual(['a1', 'b1', 'b2']);
    expect(() => jest.runAllTimers()).toThrow('broken listener');
    jest.useRealTimers();
  });
});

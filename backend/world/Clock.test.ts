/** @jest-environment node */
import { Clock } from './Clock';

let clock: Clock;
beforeEach(() => {
  clock = new Clock();
});
afterEach(() => clock.stop());

it('does what is due in its order, whatever fails or is called off on the way', () => {
  const faults = jest.spyOn(console, 'error').mockImplementation();
  const done: string[] = [];
  const note = (name: string) => () => void done.push(name);
  // Due at 30, but the task due at 10 calls it off first.
  const callOff = clock.after(30, note('called off'));
  clock.after(1_000, note('later'));
  clock.after(40, note('third'));
  clock.after(10, () => {
    callOff();
    // The clock already stands at 100 when this runs, so it is due at 105, not 15, and waits for
    // the next move.
    clock.after(5, note('begun on the way'));
    note('first')();
  });
  clock.after(20, () => {
    throw new Error('a fault');
  });
  clock.after(40, note('fourth'));
  clock.move(100);
  // The fault at 20 is logged once, and both tasks due at 40 still run, in the order they were
  // booked.
  expect([done, faults.mock.calls.length]).toEqual([['first', 'third', 'fourth'], 1]);
  clock.move(1_000);
  expect(done.slice(3)).toEqual(['begun on the way', 'later']);
  faults.mockRestore();
});

it('holds as many tasks as a busy day brings, and does them without looking through all for each', () => {
  const most = 150_000;
  let done = 0;
  // All are due together, so one cut takes them out of the list.
  for (let i = 0; i < most; i += 1) clock.after(1_000, () => (done += 1));
  clock.move(1_000);
  expect(done).toBe(most);
});

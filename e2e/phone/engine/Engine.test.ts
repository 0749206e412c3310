/** @jest-environment node */
import { version } from 'hermes-compiler/package.json';
import { readBuiltins } from './Engine';

it('plays the engine that React Native brings: for another one, make the list anew with listBuiltins.js', () => {
  // Just the part before the first dot counts, as the list's first line names no more.
  const [engine] = version.split('.');
  expect(readBuiltins().version).toBe(engine);
});

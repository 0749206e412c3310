import { type Listening, type ListeningEvent, step } from './listening';

const page = 'https://wave.example/lives-ol/7';
const at = (phase: Listening['phase']): Listening => ({ phase, url: page });

it.each<[from: Listening['phase'], event: ListeningEvent, to: Listening['phase']]>([
  ['open', 'Minimize', 'minimized'],
  ['minimized', 'Expand', 'open'],
  ['open', 'Close', 'closed'],
  // Another sound of the app pauses it, and lets it go on.
  ['open', 'Pause', 'paused'],
  ['minimized', 'Pause', 'paused'],
  ['paused', 'Continue', 'minimized'],
  // A closed one stays closed, whatever event follows.
  ['closed', 'Pause', 'closed'],
  ['closed', 'Continue', 'closed'],
  ['minimized', 'Continue', 'minimized'],
  ['paused', { url: page }, 'open'],
])('goes from %s by %j to %s', (from, event, to) => {
  expect(step(at(from), event)).toEqual(at(to));
});

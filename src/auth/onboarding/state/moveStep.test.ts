/*
 * Checks the order of the questions, the tasks between them and the rules for a missing answer,
 * with plain values and no screen. `walk` repeats `moveStep` until the place no longer changes, so
 * one line of expected ids covers a whole way through. Single moves and the checks of one answer
 * are tested directly.
 */
import {
  type Answers,
  type Effect,
  type Facts,
  isAnswered,
  moveStep,
  problemAt,
  type Way,
} from './moveStep';

/**
 * The gender is false on purpose, as a falsy answer still counts as given. There is no language,
 * since moving does not ask whether the answers are complete.
 */
const answers: Answers = {
  name: 'Lea',
  gender: false,
  birthday: new Date(1999, 3, 7),
  voiceType: 'cozy',
  avatar: { path: 'blob:me', id: 7 },
  wantTarget: 'all',
  survey: 'ad_instagram',
};
/**
 * With these the phone step is passed over on the way on, and the permission slides are shown.
 */
const facts: Facts = { mustVerifyPhone: false, hasAnsweredPermissions: false };

/** Every step that the member sees on the way, and what was done between them. */
function walk(way: Way, from: Parameters<typeof moveStep>[0], known: Partial<Facts> = {}) {
  const seen: string[] = [];
  const done: Effect[] = [];
  let place = from;
  for (;;) {
    const [next, effects] = moveStep(place, way, { ...facts, ...known });
    // Collected before the check for the end, because the last move stays in place and yet brings
    // `finish` or `signOut`.
    done.push(...effects);
    if (next.step === place.step) return { seen: seen.join(' '), done, answers: next.answers };
    seen.push(next.step);
    place = next;
  }
}

/**
 * The four slides are seen or passed over together, as one fact decides for all of them.
 */
const slides = 'permission_notification permission_microphone permission_location permission_att';

it.each<[string, Way, Partial<Facts>, string]>([
  [
    'a newcomer',
    'on',
    {},
    `gender birthday language voice_type avatar wantTarget ${slides} survey`,
  ],
  [
    'where everybody speaks one language, whose id may be 0',
    'on',
    { defaultLanguage: 0 },
    `gender birthday voice_type avatar wantTarget ${slides} survey`,
  ],
  [
    'with a phone to verify and the permissions answered before',
    'on',
    { mustVerifyPhone: true, hasAnsweredPermissions: true },
    'gender birthday language voice_type avatar sms wantTarget survey',
  ],
  [
    'on the way back, where the phone is offered to everybody',
    'back',
    { defaultLanguage: 2, hasAnsweredPermissions: true },
    'wantTarget sms avatar voice_type birthday gender name',
  ],
])('asks %s', (_, way, known, seen) => {
  // The start itself is not among the steps seen: on the way on the list begins with `gender`, on
  // the way back with `wantTarget`.
  const step = way === 'back' ? 'survey' : 'name';
  expect(walk(way, { step, answers }, known).seen).toBe(seen);
});

it('asks nobody twice for a phone that is verified', () => {
  const verified = { step: 'wantTarget', answers: { ...answers, hasPhone: true } } as const;
  expect(moveStep(verified, 'back', facts)[0].step).toBe('avatar');
});

it('registers and saves what was answered, and takes back what was skipped', () => {
  const answered = walk('on', { step: 'name', answers });
  expect(answered.done).toEqual(['register', 'saveGoal', 'saveSurvey', 'finish']);
  expect(answered.answers).toEqual(answers);

  // Skipping the picture still registers, while a skipped goal or survey has nothing to save.
  // `toEqual` takes a field set to undefined for a missing one, so the cleared answers need not be
  // listed.
  const skipped = walk('skip', { step: 'voice_type', answers });
  expect(skipped.done).toEqual(['register', 'finish']);
  const { name, gender, birthday } = answers;
  expect(skipped.answers).toEqual({ name, gender, birthday });

  // Going back clears the answer of the step that is left. The picture stays, because the walk
  // starts before it, and the sign-out comes from the attempt to go back from `name`.
  const left = walk('back', { step: 'voice_type', answers });
  expect(left.done).toEqual(['signOut']);
  expect(left.answers).toEqual({ ...answers, voiceType: undefined });
});

// The last two columns differ in purpose: a voice type is optional, so without one there is no
// problem and yet no answer. Language 0 is an answer like any other.
it.each<[Parameters<typeof problemAt>[0]['step'], Answers, string | undefined, boolean]>([
  ['name', { name: '   ' }, 'nameEmptyError', false],
  ['name', { name: ' Le a' }, undefined, true],
  ['gender', { name: '' }, 'genderError', false],
  ['gender', { name: '', gender: false }, undefined, true],
  ['birthday', { name: '' }, 'birthdayError', false],
  ['language', { name: '' }, 'atLeastFavorLanguage', false],
  ['language', { name: '', language: 0 }, undefined, true],
  ['voice_type', { name: '' }, undefined, false],
  ['survey', { name: '', survey: 'other' }, undefined, true],
])('at %s finds in %j the problem %s, and an answer: %s', (step, given, problem, answered) => {
  const place = { step, answers: given };
  expect([problemAt(place), isAnswered(place)]).toEqual([problem, answered]);
});

import type { MessageKey } from '@/i18n/languages';
import type { VoiceTypeId } from '../VoiceTypeTags';
import type { WantTargetId } from '../WantTargetLabel';
import { type StepId, Steps } from './Steps';
import type { SurveyAnswer } from './Survey';

export interface Answers {
  name: string;
  /** True is male. */
  gender?: boolean;
  birthday?: Date;
  language?: number;
  voiceType?: VoiceTypeId;
  /** The picture on the device, and the server's id of it. */
  avatar?: { path: string; id: number };
  /** The phone was verified on the way. */
  hasPhone?: true;
  wantTarget?: WantTargetId;
  survey?: SurveyAnswer;
}

export interface Place {
  step: StepId;
  answers: Answers;
}

export type Way = 'on' | 'skip' | 'back';

/** The facts that decide which questions are asked. */
export interface Facts {
  /** The language that everybody speaks in the member's country. */
  defaultLanguage?: number;
  mustVerifyPhone: boolean;
  hasAnsweredPermissions: boolean;
}

/** Tasks for the screen; `signOut` and `finish` leave it. */
export type Effect = 'signOut' | 'register' | 'saveGoal' | 'saveSurvey' | 'finish';

const sequence: readonly StepId[] = Object.values(Steps).map(({ id }) => id);

/** Answers that are removed when the member skips the step, or goes back from it. Others stay. */
const takenBack: { readonly [S in StepId]?: keyof Answers } = {
  voice_type: 'voiceType',
  avatar: 'avatar',
  wantTarget: 'wantTarget',
  survey: 'survey',
};

function isPassed(step: StepId, way: Way, facts: Facts, { hasPhone }: Answers): boolean {
  if (step === 'language') return facts.defaultLanguage !== undefined;
  // On the way back the step is there: a phone may be verified later, too.
  if (step === 'sms') return hasPhone || (way !== 'back' && !facts.mustVerifyPhone);
  return step.startsWith('permission_') && facts.hasAnsweredPermissions;
}

const needed: { readonly [S in StepId]?: [problem: MessageKey, has: (given: Answers) => boolean] } =
  {
    name: ['nameEmptyError', ({ name }) => name.replaceAll(' ', '') !== ''],
    gender: ['genderError', ({ gender }) => gender !== undefined],
    birthday: ['birthdayError', ({ birthday }) => birthday !== undefined],
    language: ['atLeastFavorLanguage', ({ language }) => language !== undefined],
  };

/** The answer that is missing for the next step. */
export function problemAt({ step, answers }: Place): MessageKey | undefined {
  const [problem, has] = needed[step] ?? [];
  return has?.(answers) ? undefined : problem;
}

/** Whether the member has given an answer here, also where they need not. */
export function isAnswered(place: Place): boolean {
  const optional = takenBack[place.step];
  return !problemAt(place) && (!optional || place.answers[optional] !== undefined);
}

function effectsOf(step: StepId, { wantTarget, survey }: Answers): Effect[] {
  if (step === 'avatar') return ['register'];
  if (step === 'wantTarget' && wantTarget) return ['saveGoal'];
  if (step === 'survey') return survey ? ['saveSurvey', 'finish'] : ['finish'];
  return [];
}

/** The step that the member comes to from this one, and what has to be done on the way. */
export function moveStep({ step, answers }: Place, way: Way, facts: Facts): [Place, Effect[]] {
  const forgotten = way !== 'on' && takenBack[step];
  const kept = forgotten ? { ...answers, [forgotten]: undefined } : answers;
  const here = sequence.indexOf(step);
  const ahead = way === 'back' ? sequence.slice(0, here).reverse() : sequence.slice(here + 1);
  const next = ahead.find((candidate) => !isPassed(candidate, way, facts, kept));
  const effects = way === 'back' ? [] : effectsOf(step, kept);
  if (way === 'back' && !next) effects.push('signOut');
  return [{ step: next ?? step, answers: kept }, effects];
}

import { cats } from '../content/cats';
import { between } from './random';

export interface Appraisal {
  /** Which of the eleven cats, from 0 on. */
  readonly kind: number;
  /** How far each meter reaches, up to 100. */
  readonly hearts: readonly number[];
  /** How much of a cat somebody is, in percent. */
  readonly likeness: number;
}

/** Finds the cat for five answers, each of them from 1 to 3. */
export function appraise(answers: readonly number[]): Appraisal {
  const kind = answers.reduce((sum, answer) => sum + answer - 1, 0);
  const hearts = cats.kinds[kind]?.hearts ?? [];
  return {
    kind,
    hearts: hearts.map(([low, high]) => between(low, high)),
    likeness: Math.min(100, kind * 10 + between(0, 8)),
  };
}

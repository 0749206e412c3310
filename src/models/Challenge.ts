import type { Question } from './Question';
import { number, records, serverRecord } from './serverRecord';

const chosen = (questions: Question[] = []) =>
  Object.fromEntries(questions.map(({ id, chosen }) => [id, chosen]));

/** The quiz that some matches require before the two become friends. */
export class Challenge extends serverRecord({
  id: number('id'),
  /** Seconds before the first question. */
  introduceInterval: number('introduce_interval'),
  /** Seconds for each question. */
  waitInterval: number('wait_interval'),
  /** Asked first: what the member says about itself. */
  meQuestions: records('Question', 'me_questions'),
  /** Asked then: what the member guesses about the partner. */
  otherQuestions: records('Question', 'other_questions'),
}) {
  get totalLength(): number {
    return (this.meQuestions?.length ?? 0) + (this.otherQuestions?.length ?? 0);
  }

  get totalInterval(): number {
    return (this.waitInterval ?? 0) * this.totalLength;
  }

  findQuestion(index: number): Question | undefined {
    return [...(this.meQuestions ?? []), ...(this.otherQuestions ?? [])][index];
  }

  askMe(index: number): boolean {
    return index < (this.meQuestions?.length ?? 0);
  }

  /** The ids of the chosen answers by question id. */
  answers() {
    return { me: chosen(this.meQuestions), other: chosen(this.otherQuestions) };
  }
}

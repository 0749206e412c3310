import { number, records, serverRecord, text } from './serverRecord';

export class Answer extends serverRecord({
  id: number('id'),
  content: text('content'),
}) {}

/** A quiz question between two matched members. */
export class Question extends serverRecord({
  id: number('id'),
  content: text('content'),
  answers: records('Answer', 'answers'),
}) {
  /** The id of the answer that the member chose. */
  chosen?: number;
}

/*
 * Declares a record of an id and a title.
 */
import { number, serverRecord, text } from './serverRecord';

export class Interest extends serverRecord({
  id: number('id'),
  title: text('title'),
}) {}

import { flag, number, serverRecord, text } from './serverRecord';

/** A member: the signed-in one and every other that is shown. */
export class User extends serverRecord({
  id: number('id'),
  name: text('name'),
  gender: flag('gender'),
}) {}

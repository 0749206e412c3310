import { number, raw, serverRecord, text } from './serverRecord';

/** A paid present inside a chat entry. */
export class Present extends serverRecord({
  id: number('id'),
  coin: number('coin'),
  /** The name to show. */
  gift_name: text('gift_name'),
  image: text('image'),
  name: text('name'),
  version: raw<unknown>('version'),
}) {}

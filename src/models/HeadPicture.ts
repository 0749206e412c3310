/*
 * Declares a record whose picture address comes from `pic_url`.
 */
import { number, raw, serverRecord, text } from './serverRecord';

export class HeadPicture extends serverRecord({
  id: number('id'),
  pic: raw<unknown>('pic'),
  picUrl: text('pic_url'),
}) {}

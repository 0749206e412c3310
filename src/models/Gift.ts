import { number, serverRecord, text } from './serverRecord';

/** A chat sticker. */
export class Gift extends serverRecord({
  id: number('id'),
  /** A file name: the part before its first "." names the app's own picture of the sticker. */
  name: text('name'),
  /** The picture's address, for stickers that the app has no picture of. */
  image: text('image'),
  coin: number('coin'),
  /** The pack it belongs to; none means "emoji". */
  packType: text('pack_type'),
}) {}

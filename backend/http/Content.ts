/** An answer that is not JSON: a page, a picture, a sound. */
export class Content {
  constructor(
    readonly body: string | Buffer,
    readonly type: string,
    readonly status = 200,
    /** The same at every start, so that devices may keep it. */
    readonly lasting = false,
  ) {}
}

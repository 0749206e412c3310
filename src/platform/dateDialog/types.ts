export interface DateQuestion {
  /** Not shown on Android. */
  title: string;
  /** The initial choice; a date out of bounds moves to the nearer bound. */
  value: Date;
  minimum: Date;
  maximum: Date;
  /** The language of the months. */
  locale: string;
  confirm: string;
  cancel: string;
}

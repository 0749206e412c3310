export interface DateQuestion {
  /** Android's dialog has no place for it. */
  title: string;
  /** What is chosen at first; a date out of the bounds is moved to the nearer one. */
  value: Date;
  minimum: Date;
  maximum: Date;
  /** The language in which months are written. */
  locale: string;
  confirm: string;
  cancel: string;
}

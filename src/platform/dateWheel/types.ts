export interface DateWheelProps {
  value: Date;
  minimum: Date;
  maximum: Date;
  /** The language in which months are written. */
  locale: string;
  label: string;
  onChange: (date: Date) => void;
}

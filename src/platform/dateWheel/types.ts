export interface DateWheelProps {
  value: Date;
  minimum: Date;
  maximum: Date;
  /** The language of the months. */
  locale: string;
  label: string;
  onChange: (date: Date) => void;
}

import type { Validator } from './validators';

/** By field: its name as members read it, and its validators in the order in which they speak. */
export type Rules = Readonly<Record<string, { name: string; validators: readonly Validator[] }>>;

class ValidationResult {
  constructor(readonly errors: readonly Error[]) {}

  isValid(): boolean {
    return this.errors.length === 0;
  }

  /** One line for each field that is wrong. */
  message(): string {
    return this.errors.map(({ message }) => message).join('\n');
  }
}

/** Checks each field of the rules; only the first validator that fails speaks for its field. */
export function validate(values: Readonly<Record<string, string>>, rules: Rules): ValidationResult {
  const errors = Object.entries(rules).flatMap(([field, { name, validators }]) => {
    const value = values[field];
    const failed = validators.find((validator) => !validator.validate(value));
    return failed ? [failed.error(value ?? '', name)] : [];
  });
  return new ValidationResult(errors);
}

import { useState } from 'react';
import { isEmailAddress } from '@/core/wording';
import { Strings } from '@/i18n/Strings';

/** The rules for each field, in the order in which errors are shown. */
const rules = {
  email: { accepts: isEmailAddress, message: Strings.notEmail },
  password: {
    accepts: ({ length }: string) => length >= 6 && length <= 32,
    message: Strings.validatePasswordLength,
  },
};
type Field = keyof typeof rules;
const fields = Object.keys(rules) as Field[];

/** An e-mail address and a password for the account, with what is wrong in them. */
export function useApplyForm() {
  const [value, setValue] = useState({ email: '', password: '' });
  const [isChecked, setChecked] = useState(false);
  const isWrong = (field: Field) => !rules[field].accepts(value[field]);

  return {
    value,
    change: (field: Field) => (typed: string) => setValue({ ...value, [field]: typed }),
    /** Says nothing before the member has wanted to go on. */
    errorOf: (field: Field) => (isChecked && isWrong(field) ? rules[field].message : undefined),

    /** Nothing when all is well. */
    validate(): { message: string } | undefined {
      setChecked(true);
      const wrong = fields.find(isWrong);
      return wrong && { message: rules[wrong].message || Strings.defaultErrorMessage };
    },
  };
}

export type ApplyFormState = ReturnType<typeof useApplyForm>;

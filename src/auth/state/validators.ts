/*
 * Builds the validators for the e-mail forms, each pairing a test with the text that explains its
 * failure. A missing value is tested as an empty one, which fails every validator here that asks
 * for content but passes the whitespace one, so an obligatory field needs `NotEmpty` or a length
 * beside it.
 */
import { isEmailAddress } from '@/core/wording';
import { Strings } from '@/i18n/Strings';

export interface Validator {
  validate(value?: string): boolean;
  /** Says what is wrong with the field of that name. */
  error(value: string, name: string): Error;
  readonly localizationMessage: string;
}

function validator(localizationMessage: string, validate: (value?: string) => boolean): Validator {
  return {
    validate,
    localizationMessage,
    // Fills the placeholders: '{NAME} is invalid: {value}' with 'sam' and 'Address' gives 'Address
    // is invalid: sam'. The replacement is a function, so a `$&` that was typed in stays as it is.
    error(value, name) {
      const values = { name, value };
      return new Error(
        localizationMessage.replace(
          /\{(name|value)\}/gi,
          (_, key: string) => values[key.toLowerCase() as keyof typeof values],
        ),
      );
    },
  };
}

/**
 * Anything outside the first three kinds counts as the fourth, even a space or 'é'.
 */
const CAPITAL_SMALL_DIGIT_AND_OTHER = [/[A-Z]/, /[a-z]/, /[0-9]/, /[^A-Za-z0-9]/];

/** The rules for what members type into the e-mail forms. */
export const validators = {
  NotEmpty: validator(Strings.validateNotEmpty, (value = '') => value.length > 0),
  IsEmail: validator(Strings.validateIsEmail, (value = '') => isEmailAddress(value)),
  Length6to32: validator(
    Strings.validateLength6to32,
    (value = '') => value.length >= 6 && value.length <= 32,
  ),
  WhitespaceValidator: validator(
    Strings.signinView_krPolicySignUpRegulation,
    (value = '') => !/\s/.test(value),
  ),
  KoreaStrictPasswordValidator: validator(
    Strings.signinView_krPolicySignUpRegulation,
    (value = '') =>
      /^.{8,}$/.test(value) && CAPITAL_SMALL_DIGIT_AND_OTHER.every((kind) => kind.test(value)),
  ),
};

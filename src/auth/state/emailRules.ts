/*
 * Keeps the rule sets for login, registration and reset, which share the e-mail rule, beside a
 * separate check that turns half-typed text into messages.
 */
import { Strings } from '@/i18n/Strings';
import type { Rules } from './validate';
import { validators } from './validators';

const { NotEmpty, IsEmail, Length6to32, WhitespaceValidator, KoreaStrictPasswordValidator } =
  validators;

const email = { name: Strings.email, validators: [NotEmpty, IsEmail] };
const password = [NotEmpty, Length6to32, WhitespaceValidator];

/**
 * A login only needs some password; length and blanks are checked for new passwords.
 */
export const loginRules: Rules = {
  email,
  password: { name: Strings.password, validators: [NotEmpty] },
};

/**
 * The spread builds a new list, so the Korean rule never gets into the shared `password` array.
 */
export const registrationRules = (isInKorea: boolean): Rules => ({
  email,
  password: {
    name: Strings.password,
    validators: isInKorea ? [...password, KoreaStrictPasswordValidator] : password,
  },
});

/** The errors to show while the member types; empty without any. */
export const liveCheck = (typed: { email: string; password: string }) => ({
  email: /\S+@\S+\.\S+/.test(typed.email) ? '' : Strings.notEmail,
  password:
    typed.password.length < 6
      ? Strings.validatePasswordLength
      : WhitespaceValidator.validate(typed.password)
        ? ''
        : Strings.passwordBlank,
});

export const resetRules: Rules = { email };

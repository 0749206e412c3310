import { Strings } from '@/i18n/Strings';
import type { Rules } from './validate';
import { validators } from './validators';

const { NotEmpty, IsEmail, Length6to32, WhitespaceValidator, KoreaStrictPasswordValidator } =
  validators;

const email = { name: Strings.email, validators: [NotEmpty, IsEmail] };
const password = [NotEmpty, Length6to32, WhitespaceValidator];

export const loginRules: Rules = {
  email,
  password: { name: Strings.password, validators: [NotEmpty] },
};

export const registrationRules = (isInKorea: boolean): Rules => ({
  email,
  password: {
    name: Strings.password,
    validators: isInKorea ? [...password, KoreaStrictPasswordValidator] : password,
  },
});

/** What is wrong while the member types; empty texts when nothing is. Every language reads it in Chinese. */
export const liveCheck = (typed: { email: string; password: string }) => ({
  email: /\S+@\S+\.\S+/.test(typed.email) ? '' : '請輸入有效的 Email 信箱',
  password:
    typed.password.length < 6
      ? '密碼需長於 6 字元'
      : WhitespaceValidator.validate(typed.password)
        ? ''
        : '請輸入有效的密碼',
});

export const resetRules: Rules = { email };

/*
 * Runs each validator against values it must accept and values it must reject, then checks how
 * `validate` joins the failures into one message. The texts come from the mocked string table
 * below, so no expectation depends on a translation.
 */
import { type Rules, validate } from './validate';
import { type Validator, validators } from './validators';

// The validators take their texts once, while their module loads, so the mock has to be in place
// before that. `{NAME}` and the doubled `{name}` prove that placeholders are filled in either case
// and more than once.
jest.mock('@/i18n/Strings', () => ({
  Strings: {
    validateNotEmpty: '{name} cannot be blank',
    validateIsEmail: '{NAME} is invalid: {value}',
    validateLength6to32: '{name}, {name}: 6 to 32',
    signinView_krPolicySignUpRegulation: 'Mix them',
  },
}));

const { NotEmpty, IsEmail, Length6to32, WhitespaceValidator, KoreaStrictPasswordValidator } =
  validators;

// Near misses: 'Abcde1!' has seven characters, 'Ébcdef1!' has no capital from A to Z, and the line
// break is no character for the pattern's dot.
it.each<[string, Validator, string[], string[]]>([
  ['NotEmpty', NotEmpty, [' '], ['']],
  ['IsEmail', IsEmail, ['a.b+c@d-e.co.uk', 'é@ü.de'], ['a', 'a@b', '@b.c', 'a@b..c', 'a b@c.de']],
  ['Length6to32', Length6to32, ['123456', 'x'.repeat(32)], ['12345', 'x'.repeat(33)]],
  ['WhitespaceValidator', WhitespaceValidator, ['', 'a-b'], ['a b', 'a\tb', 'a\u3000b']],
  [
    'KoreaStrictPasswordValidator',
    KoreaStrictPasswordValidator,
    ['Abcdef1!', 'Abcdef1é', 'Abcdef1 '],
    ['abcdef1!', 'ABCDEF1!', 'Abcdefg!', 'Abcdefg1', 'Abcde1!', 'Abcdef1!\n', 'Ébcdef1!'],
  ],
])('%s tells right from wrong', (_, { validate }, right, wrong) => {
  // Comparing the offenders with an empty list makes a failing run name them.
  expect(right.filter((value) => !validate(value))).toEqual([]);
  expect(wrong.filter((value) => validate(value))).toEqual([]);
});

it('takes a missing password for an empty one', () => {
  expect(WhitespaceValidator.validate()).toBe(true);
  expect(KoreaStrictPasswordValidator.validate()).toBe(false);
});

it('says one thing about each field, in the order of the rules', () => {
  const rules: Rules = {
    email: { name: 'Address', validators: [NotEmpty, IsEmail] },
    password: { name: 'Password', validators: [NotEmpty, Length6to32, WhitespaceValidator] },
  };
  // The password goes in first, yet the address is expected first: the order is that of the rules.
  const say = (email: string, password: string) => validate({ password, email }, rules).message();
  expect(say('', '123456')).toBe('Address cannot be blank');
  expect(say('sam', '12345')).toBe('Address is invalid: sam\nPassword, Password: 6 to 32');
  expect(say('a@b.c', '123 456')).toBe('Mix them');
  expect(validate({ email: 'a@b.c', password: '123456' }, rules).isValid()).toBe(true);
});

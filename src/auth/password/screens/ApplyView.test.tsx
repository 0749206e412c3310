/*
 * Drives the screen as a member would, by labels and the Save button, with the request and the
 * native alert replaced. One group of cases must stop before the request; the other test lets it
 * fail and then succeed on the same screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { loadStrings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));
jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));

/**
 * The spy sits on the shared instance that the screen uses. Without a prepared reply it would call
 * the real method, so each expected request gets its reply first.
 */
const apply = jest.spyOn(ApiClient.sharedInstance(), 'apply');
const navigator = { pop: jest.fn() } as unknown as jest.Mocked<Navigator>;
/**
 * Title and message of the latest alert, without its further arguments.
 */
const said = () => jest.mocked(alert).mock.lastCall?.slice(0, 2);

const type = (email: string, password: string) => {
  fireEvent.change(screen.getByLabelText('Email Address'), { target: { value: email } });
  fireEvent.change(screen.getByLabelText('Password'), { target: { value: password } });
};
/**
 * The asynchronous `act` lets the request's promise settle, so its alert or the closing can be
 * checked right after.
 */
const save = () =>
  act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Save' })));

beforeAll(() => loadStrings('en'));
beforeEach(async () => {
  jest.clearAllMocks();
  // Imported after the strings have been loaded, for modules that read them while loading.
  const { default: ApplyView } = await import('./ApplyView');
  render(<ApplyView navigator={navigator} />);
});

// Passwords of 5 and 33 characters lie just outside the limits. With both fields empty the address
// is reported first.
it.each([
  ['', '', 'Your email address is not valid'],
  ['a@mail', 'abcdef', 'Your email address is not valid'],
  ['a@mail.com', 'abcde', 'Password length should be between 6 and 32 characters'],
  ['a@mail.com', 'a'.repeat(33), 'Password length should be between 6 and 32 characters'],
])('refuses %j with %j', async (email, password, message) => {
  type(email, password);
  // Typing alone shows no error; it takes an attempt to save.
  expect(screen.queryByRole('alert')).toBeNull();
  await save();
  expect(said()).toEqual(['Error', message]);
  expect(screen.getAllByRole('alert')[0]?.textContent).toBe(message);
  expect(apply).not.toHaveBeenCalled();
});

it('keeps what was typed when the service refuses it, and closes when it is taken', async () => {
  const account = { email: 'A.b-c@post.mail.com.tw', password: 'abcdef' };
  type(account.email, account.password);
  apply.mockRejectedValueOnce(new ServerError({ message: 'Somebody has this address' }));
  await save();
  expect(said()).toEqual(['Somebody has this address', '']);
  expect(navigator.pop).not.toHaveBeenCalled();

  // Nothing is typed again here, so the second request proves that the form kept its values.
  apply.mockResolvedValueOnce({});
  await save();
  expect(navigator.pop).toHaveBeenCalledTimes(1);
  expect(apply).toHaveBeenLastCalledWith(account);
});

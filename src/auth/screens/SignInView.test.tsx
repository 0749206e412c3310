/*
 * Drives the e-mail form as a member would, with the HTTP layer mocked, so the code between the
 * form and the request runs for real unless a test spies on it. The cases cover the Korean
 * agreements and password rules, a registration whose answer comes late, an address already in
 * use, and the first focus. The view is required inside each test, after the strings have loaded.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { openWishes } from '@/core/openWishes';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { request } from '@/platform/http';
import type { Navigator } from '@/platform/navigator/types';
import { Unreached } from '@/platform/SpokenError';
import { AuthHelper } from '../AuthHelper';

jest.mock('@/platform/http', () => ({ request: jest.fn() }));

const navigator = {
  push: jest.fn(),
  listen: () => ({ remove: () => {} }),
} as unknown as Navigator;

/**
 * Counts what really went out: calls to the mocked request whose address ends in the registration
 * path.
 */
const registrations = () =>
  jest.mocked(request).mock.calls.filter(([address]) => address.endsWith('/api/users/register'));

const type = (field: string, value: string) =>
  fireEvent.change(screen.getByLabelText(field), { target: { value } });
/**
 * The async act also lets promises started by the click settle before the test goes on.
 */
const press = async (name: string | RegExp) =>
  act(async () => {
    fireEvent.click(screen.getByLabelText(name));
  });
const canSend = () => !screen.getByLabelText('Sign Up').matches('[aria-disabled=true]');

beforeAll(async () => {
  const { loadStrings } = require('@/i18n/Strings');
  await loadStrings('en');
});

beforeEach(() => {
  // The session is shared by all tests, so the Korean case must not leave its country behind.
  session.countryCode = 'TW';
});

it('lets members in Korea register who agree to everything and choose a strong password', async () => {
  session.countryCode = 'KR';
  jest.mocked(request).mockRejectedValue(new Unreached('Network request failed'));
  const { default: SignInView } = require('./SignInView');
  render(<SignInView navigator={navigator} type="register" />);

  type('Email Address', 'lea');
  expect(screen.getByText('Your email address is not valid')).toBeTruthy();
  type('Email Address', 'lea@mail.example');
  type('Password', 'abcde');
  expect(screen.getByText(/between 6 and 32/)).toBeTruthy();
  // Eight characters satisfy the length rule, so no alert shows yet; the stricter rule speaks up
  // only on sending.
  type('Password', 'abcdefg1');
  expect(screen.queryByRole('alert')).toBeNull();

  const items = [/terms/, /privacy policy/, /Singapore/, /Over 18/];
  // The button is checked before each press, so it has to stay disabled until the fourth item is
  // ticked.
  for (const item of items) {
    expect(canSend()).toBe(false);
    await press(item);
  }
  expect(canSend()).toBe(true);
  const all = () => screen.getByLabelText(/all agreement/).matches('[aria-checked=true]');
  expect(all()).toBe(true);
  await press(/Over 18/);
  expect([all(), canSend()]).toEqual([false, false]);
  await press(/all agreement/);

  await press('Sign Up');
  expect(screen.getByRole('alert').textContent).toMatch(/mixture of English or numbers/);
  // The refused password has sent nothing, and the button is disabled until the field changes.
  expect([registrations(), canSend()]).toEqual([[], false]);

  type('Password', 'Abcdefg1!');
  await press('Sign Up');
  // A size of one says two things: at least one registration was sent, and any repeats carried the
  // same body.
  expect(new Set(registrations().map(([, sent]) => sent?.body)).size).toBe(1);
  expect(screen.getByRole('alert').textContent).toBe('Failed to connect to server');
  expect(screen.getByLabelText<HTMLInputElement>('Password').value).toBe('Abcdefg1!');
  expect([all(), canSend()]).toEqual([true, true]);
});

it('lets in whoever was registered after all, without another press', async () => {
  const { default: SignInView } = require('./SignInView');
  const enter = jest.spyOn(AuthHelper.prototype, 'authSuccess').mockResolvedValue();
  render(<SignInView navigator={navigator} type="register" />);
  type('Email Address', 'sam@mail.example');
  type('Password', 'Abcdefg1!');
  await press('Sign Up');
  expect(enter).not.toHaveBeenCalled();
  // The next start of the app knows it by that.
  expect(localStorage.getItem('USER_EMAIL')).toBe('sam@mail.example');

  const user = { id: 7, token: 'new' };
  const body = JSON.stringify({ done: true, answer: { user } });
  // From here on requests succeed. Settling the open wishes then brings the user, with no second
  // press on the form.
  jest.mocked(request).mockResolvedValue({ status: 200, body });
  await act(() => openWishes.settle());
  expect(enter).toHaveBeenCalledWith(expect.objectContaining(user), 'Mail');
});

// The email column is the address handed to the screen. Where it equals the typed one, 'In use'
// leads to one login; where it is undefined, there is none and the error is shown.
it.each([
  ['lets in', 'signs up again after the app has ended', 'sam@mail.example', 1],
  ['does not guess the password of', 'signs up with the address of another one', undefined, 0],
])('%s whoever %s', async (_, __, email, signIns) => {
  const { default: SignInView } = require('./SignInView');
  jest.spyOn(AuthHelper.prototype, 'authSuccess').mockResolvedValue();
  // The client is a shared instance, so the reset clears calls counted in the previous row.
  const login = jest.spyOn(ApiClient.sharedInstance(), 'login').mockReset();
  login.mockResolvedValue(Object.assign(new User(), { id: 7 }));
  jest.mocked(request).mockResolvedValue({ status: 200, body: '{"error":"In use"}' });
  render(<SignInView navigator={navigator} type="register" email={email} />);
  type('Email Address', 'sam@mail.example');
  type('Password', 'Abcdefg1!');
  await press('Sign Up');
  // Gives a late login time to happen; without the wait, the expected count of zero could pass too
  // early.
  await act(() => new Promise((resolve) => setTimeout(resolve, 5)));
  expect(login).toHaveBeenCalledTimes(signIns);
  expect(screen.queryByRole('alert')?.textContent).toBe(signIns ? undefined : 'In use');
});

it('keeps the focus where the member types before the screen has come to rest', () => {
  const { default: SignInView } = require('./SignInView');
  const told: ((event: { type: string }) => void)[] = [];
  const listen = (handler: (typeof told)[number]) => {
    told.push(handler);
    return { remove: () => {} };
  };
  const arrive = () =>
    act(() => {
      // splice(0) empties the list as it hands the handlers over, so the second arrival does not
      // call those of the unmounted screen.
      for (const hear of told.splice(0)) hear({ type: 'didAppear' });
    });
  const open = () => render(<SignInView navigator={{ ...navigator, listen }} type="signIn" />);

  const { unmount } = open();
  arrive();
  expect(document.activeElement).toBe(screen.getByLabelText('Email Address'));
  unmount();
  open();
  const password = screen.getByLabelText('Password');
  // The focus is set before the arrival this time, so the arrival must not move it to the address
  // field.
  act(() => password.focus());
  arrive();
  expect(document.activeElement).toBe(password);
});

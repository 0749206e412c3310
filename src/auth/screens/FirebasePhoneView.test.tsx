/*
 * Checks that a failed page gives way to a Retry button, and that pressing it brings the page
 * back.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { loadStrings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));
/**
 * Jest lets a hoisted factory use outer variables whose names begin with mock. The view is
 * imported inside the test, after this has its value.
 */
const mockPage = jest.fn((_: { onFailed: () => void }) => 'the page');
jest.mock('@/platform/webPage', () => ({ WebPage: mockPage }));

it('offers another try when the page can’t be had: some members get nowhere without it', async () => {
  await loadStrings('en');
  const { default: FirebasePhoneView } = await import('./FirebasePhoneView');
  render(<FirebasePhoneView navigator={{} as Navigator} isForceVerified />);

  act(() => mockPage.mock.lastCall?.[0].onFailed());
  expect(screen.queryByText('the page')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  expect(screen.getByText('the page')).toBeTruthy();
});
